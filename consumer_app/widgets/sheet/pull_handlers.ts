/** The touched list, for a sheet that scrolls its list itself. */
export interface PulledList {
  readonly offset: () => number;
  readonly scrollTo: (offset: number) => void;
}

export interface PullHandlers {
  /**
   * Called when a pull begins. Returns false to ignore the gesture. Without `claimsGesture`, a pull begins when the
   * finger moves down and the content is scrolled to its top.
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
