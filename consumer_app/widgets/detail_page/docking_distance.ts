/**
 * Returns the scroll offset at which a copy of the footer appears at the bottom of the screen. If the page's own footer
 * is below the first section, as usual, it has scrolled away by then. Returns `Infinity` until the first section was
 * laid out.
 */
export const dockingDistance = (
  headerHeight: number,
  { first, footer = 0 }: { first?: number; footer?: number },
): number => (first === undefined ? Infinity : headerHeight + first + footer);
