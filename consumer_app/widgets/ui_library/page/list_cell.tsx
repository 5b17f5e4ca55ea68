/**
 * The component around each row of a list. Only browsers need one: on phones, screen readers read the rows in their
 * visible order.
 */
export const ListCell = undefined;
