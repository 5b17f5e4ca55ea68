import { removeBidiControls } from '../shared/bidi_text';
import { publicProfileTexts } from '../strings/uk/people_texts';

/** True if the name is known. The back end may send a missing name as the text "null null". */
export const isNamed = (name: string | undefined): name is string =>
  name !== undefined && name.trim() !== '' && name !== 'null null';

const maxLength = 200;

/**
 * Limits a name to one line and 200 characters. Customers can enter anything, and a longer name would break the layout.
 */
export const shortName = (name: string): string =>
  removeBidiControls(name).replace(/\s+/g, ' ').trim().slice(0, maxLength);

/** Returns the name to show on profiles and walls, or "Somebody" if it is missing. */
export const nameOrSomebody = (name: string | undefined): string =>
  isNamed(name) ? shortName(name) : publicProfileTexts.somebody;
