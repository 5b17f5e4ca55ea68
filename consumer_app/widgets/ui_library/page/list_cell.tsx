/** Phones read the rows of a list in the order in which they stand. */
export const ListCell = undefined;
