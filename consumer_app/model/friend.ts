import { withoutDirectionMarks } from '../shared/direction_marks';
import { friendsTexts } from '../strings/uk/friends_texts';
import { isNamed } from './person_name';

export const shownName = (name: string | undefined): string =>
  isNamed(name) ? withoutDirectionMarks(name) : friendsTexts.unknown;

/** Somebody in the address book of the device, who can be invited by mail. */
export interface Friend {
  readonly name: string;
  readonly email: string;
}
