/**
 * Returns the scroll distance at which the footer docks at the bottom of the screen: when the footer that is part of
 * the page has scrolled away. `Infinity` until the first section was laid out.
 */
export const dockingDistance = (
  headerHeight: number,
  { first, footer = 0 }: { first?: number; footer?: number },
): number => (first === undefined ? Infinity : headerHeight + first + footer);
