/** Marks the place of a `DetailPage`'s footer among its sections. */
export const FooterPlaceholder = () => null;
