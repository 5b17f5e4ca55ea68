/**
 * Removes the invisible characters that change the direction of the text after them. With these, a URL could look like
 * another one.
 */
export const removeBidiControls = (text: string): string =>
  text.replace(/[\u202a-\u202e\u2066-\u2069]/g, '');

/** Right-to-left letters, and the invisible right-to-left mark. */
const rightToLeft = /[\u0590-\u08ff\u200f\ud802\ud803\ud83a\ud83b\ufb1d-\ufefc]/;

/** Keeps right-to-left letters from reordering a URL on the screen. Otherwise an untrusted URL could look like ours. */
export const isolateBidi = (url: string): string =>
  rightToLeft.test(url) ? `\u2066${url}\u2069` : url;
