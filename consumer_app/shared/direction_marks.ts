/** Leaves out the marks that turn round what follows them: with these, an address can read as another one. */
export const withoutDirectionMarks = (text: string): string =>
  text.replace(/[\u202a-\u202e\u2066-\u2069]/g, '');
