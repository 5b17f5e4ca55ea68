import { withoutDirectionMarks } from '../shared/direction_marks';
import { publicProfileTexts } from '../strings/uk/people_texts';

/** The back end writes a missing name as a word. */
export const isNamed = (name: string | undefined): name is string =>
  name !== undefined && name.trim() !== '' && name !== 'null null';

/** No true name is as long. */
const longest = 200;

/** As people have written it, on one line: it must not push away what stands below. */
export const shortName = (name: string): string =>
  withoutDirectionMarks(name).replace(/\s+/g, ' ').trim().slice(0, longest);

/** On their own page and on walls. */
export const nameOrSomebody = (name: string | undefined): string =>
  isNamed(name) ? shortName(name) : publicProfileTexts.somebody;
