import { friendsTexts } from '../strings/uk/friends_texts';

/** The back end writes a missing name as a word. */
export const isNamed = (name: string | undefined): name is string =>
  name !== undefined && name.trim() !== '' && name !== 'null null';

export const shownName = (name: string | undefined): string =>
  isNamed(name) ? name : friendsTexts.unknown;

/** Somebody in the address book of the device, who can be invited by mail. */
export interface Friend {
  readonly name: string;
  readonly email: string;
}
