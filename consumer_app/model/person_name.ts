import { withoutDirectionMarks } from '../shared/direction_marks';
import { publicProfileTexts } from '../strings/uk/people_texts';

/** The back end writes a missing name as a word. */
export const isNamed = (name: string | undefined): name is string =>
  name !== undefined && name.trim() !== '' && name !== 'null null';

/** On their own page and on walls. */
export const nameOrSomebody = (name: string | undefined): string =>
  isNamed(name) ? withoutDirectionMarks(name).trim() : publicProfileTexts.somebody;
