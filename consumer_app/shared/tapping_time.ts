/** The second tap of two comes within it, also while a page still slides out of the way. */
export const tappingTime = 500;
