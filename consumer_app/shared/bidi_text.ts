/** Leaves out the marks that turn round what follows them: with these, an address can read as another one. */
export const removeBidiControls = (text: string): string =>
  text.replace(/[\u202a-\u202e\u2066-\u2069]/g, '');

/** Letters of scripts that are read from the right, and the mark that counts as one. */
const fromTheRight = /[\u0590-\u08ff\u200f\ud802\ud803\ud83a\ud83b\ufb1d-\ufefc]/;

/**
 * Keeps the parts of an address in their order. In a text that begins with such a letter they would stand the other way
 * round, and a stranger's address could read as ours.
 */
export const isolateBidi = (address: string): string =>
  fromTheRight.test(address) ? `\u2066${address}\u2069` : address;
