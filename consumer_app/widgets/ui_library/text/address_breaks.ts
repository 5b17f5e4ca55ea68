const noBreak = '\u00a0';
const postcode = /\b([A-Z]{1,2}\d[A-Z\d]?) (\d[A-Z]{2})\b/g;

/** Prevents a line break within a UK postcode, such as "BA2 6BZ". */
export const withWholePostcodes = (text: string): string =>
  text.replace(postcode, `$1${noBreak}$2`);

/** A zero-width space, at which a line can break. */
const softBreak = '\u200b';

/** Allows a line break before "@" and "/", so that long URLs and email addresses don't break within a word. */
export const withBreaks = (address: string): string => address.replace(/\b[@/]/g, `${softBreak}$&`);
