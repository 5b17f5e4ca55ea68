/** Removes the invisible characters that reverse the text after them. They could make one URL look like another. */
export const removeBidiControls = (text: string): string =>
  text.replace(/[\u202a-\u202e\u2066-\u2069]/g, '');

/** Right-to-left letters, and the invisible right-to-left mark. */
const fromTheRight = /[\u0590-\u08ff\u200f\ud802\ud803\ud83a\ud83b\ufb1d-\ufefc]/;

/** Isolates URLs with right-to-left letters: reordered, they could spoof our domain. */
export const isolateBidi = (url: string): string =>
  fromTheRight.test(url) ? `\u2066${url}\u2069` : url;
