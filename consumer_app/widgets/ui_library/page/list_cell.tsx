/** Only needed in browsers: phones read the rows of a list in their visible order. */
export const ListCell = undefined;
