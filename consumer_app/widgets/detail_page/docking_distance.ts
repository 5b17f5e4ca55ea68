/**
 * Returns the scroll offset at which the page's own footer has left the screen, so that a copy of the footer appears at
 * the bottom. Returns `Infinity` until the first section was laid out.
 */
export const dockingDistance = (
  headerHeight: number,
  { first, footer = 0 }: { first?: number; footer?: number },
): number => (first === undefined ? Infinity : headerHeight + first + footer);
