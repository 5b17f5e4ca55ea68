/**
 * How far a page must be scrolled before its footer docks: until the footer among the sections has gone by.
 * Before the first section has been laid out there is no such distance.
 */
export const dockingDistance = (
  headerHeight: number,
  { first, footer = 0 }: { first?: number; footer?: number },
): number => (first === undefined ? Infinity : headerHeight + first + footer);
