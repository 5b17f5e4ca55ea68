/**
 * Returns the scroll distance at which the page's own footer has moved off the screen, and a copy of it appears at the
 * bottom. Returns `Infinity` until the first section was laid out.
 */
export const dockingDistance = (
  headerHeight: number,
  { first, footer = 0 }: { first?: number; footer?: number },
): number => (first === undefined ? Infinity : headerHeight + first + footer);
