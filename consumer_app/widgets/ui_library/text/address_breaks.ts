const noBreak = '\u00a0';
const postcode = /\b([A-Z]{1,2}\d[A-Z\d]?) (\d[A-Z]{2})\b/g;

/** "BA2 6BZ" is one word to its readers, so no line ends in it. */
export const withWholePostcodes = (text: string): string =>
  text.replace(postcode, `$1${noBreak}$2`);

/** No width, but a place where a line can end. */
const softBreak = '\u200b';

/** A line that is too short for a link or a mail address then ends before an "@" or a slash, and not within a name. */
export const withBreaks = (address: string): string => address.replace(/\b[@/]/g, `${softBreak}$&`);
