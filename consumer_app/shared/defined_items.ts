/** The entries of a list that are there. The back end leaves places empty, or leaves out the whole list. */
export const definedItems = <T>(list: readonly (T | undefined)[] = []): T[] =>
  list.filter((entry) => entry !== undefined);
