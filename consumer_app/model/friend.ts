import { friendsTexts } from '../strings/uk/friends_texts';
import { isNamed, shortName } from './person_name';

export const shownName = (name: string | undefined): string =>
  isNamed(name) ? shortName(name) : friendsTexts.unknown;

/** A contact in the device's address book, who can be invited by email. */
export interface Friend {
  readonly name: string;
  readonly email: string;
}
