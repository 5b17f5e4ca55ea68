/** Marks the position of a `DetailPage`'s footer between its sections. */
export const FooterPlaceholder = () => null;
