/**
 * Returns how far the page has to be scrolled until its own footer has left the screen. A copy of the footer then
 * appears at the bottom. Returns `Infinity` until the first section was laid out.
 */
export const dockingDistance = (
  headerHeight: number,
  { first, footer = 0 }: { first?: number; footer?: number },
): number => (first === undefined ? Infinity : headerHeight + first + footer);
