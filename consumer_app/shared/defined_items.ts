/** Removes missing items from a list. The back end can leave out single items, or the whole list. */
export const definedItems = <T>(list: readonly (T | undefined)[] = []): T[] =>
  list.filter((entry) => entry !== undefined);
