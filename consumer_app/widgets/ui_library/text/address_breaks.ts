/** No width, but a place where a line can end. */
const softBreak = '\u200b';

/** A line that is too short for a link or a mail address then ends before an "@" or a slash, and not within a name. */
export const withBreaks = (address: string): string => address.replace(/\b[@/]/g, `${softBreak}$&`);
