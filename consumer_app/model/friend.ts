import { friendsTexts } from '../strings/uk/friends_texts';
import { isNamed, shortName } from './person_name';

export const shownName = (name: string | undefined): string =>
  isNamed(name) ? shortName(name) : friendsTexts.unknown;

/** Somebody in the address book of the device, who can be invited by mail. */
export interface Friend {
  readonly name: string;
  readonly email: string;
}
