/**
 * Returns how far the page must be scrolled before a copy of its footer appears at the bottom of the screen. This is
 * the height of the header, the first section and the page's own footer together. Returns `Infinity` until the first
 * section was laid out.
 */
export const dockingDistance = (
  headerHeight: number,
  { first, footer = 0 }: { first?: number; footer?: number },
): number => (first === undefined ? Infinity : headerHeight + first + footer);
