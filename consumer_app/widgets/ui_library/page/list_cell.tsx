/**
 * The component around each row of a list. Only browsers need one, so that the Tab key reaches the rows in their
 * visible order.
 */
export const ListCell = undefined;
