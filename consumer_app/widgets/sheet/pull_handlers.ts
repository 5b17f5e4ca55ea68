/** The list that the customer touches inside a sheet. Lets the sheet scroll that list itself. */
export interface PulledList {
  readonly offset: () => number;
  readonly scrollTo: (offset: number) => void;
}

export interface PullHandlers {
  /**
   * Called when a pull begins. Return false to ignore the gesture. If `claimsGesture` isn't set, a downward movement
   * only counts as a pull once the list is scrolled to its top.
   */
  onPullStart(list?: PulledList): boolean;
  /** Called with the distance of the finger below its starting point. Negative if the finger is above it. */
  onPull(distance: number): void;
  /** Called with the speed in points per second, which is positive downwards. */
  onPullEnd(speed: number): void;
  onPullCancel(): void;
  /**
   * Only set by a sheet that also scrolls its list. Returns true if the sheet handles a gesture in this direction,
   * whatever the list's scroll position. If not set, the list first scrolls to its top.
   */
  readonly claimsGesture?: (isDownwards: boolean) => boolean;
}
