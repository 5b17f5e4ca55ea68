/** Only needed in browsers. On phones, screen readers read the rows of a list in their visible order. */
export const ListCell = undefined;
