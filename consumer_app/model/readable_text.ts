import { FormatService } from '../services/format_service';

/** A text of the back end as customers read it: without markup, and with plain apostrophes. */
export const readableText = (serverText: string | undefined): string =>
  FormatService.instance().formatHtml(serverText, { replaceApostrophes: true });

const words = (text: string | undefined): string =>
  readableText(text).replaceAll('’', "'").replace(/\s+/g, ' ');

/** Whether two texts say the same. The back end writes apostrophes and line breaks in its own way. */
export const isSameText = (one: string | undefined, other: string | undefined): boolean =>
  words(one) === words(other);
