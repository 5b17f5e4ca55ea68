/** The touched list, for a sheet that scrolls its list itself. */
export interface PulledList {
  readonly offset: () => number;
  readonly scrollTo: (offset: number) => void;
}

export interface PullHandlers {
  /**
   * Called when a pull begins: by default, when the finger moves down and nothing is left to scroll. `claimsGesture`
   * can change that. Returns false to ignore the gesture.
   */
  onPullStart(list?: PulledList): boolean;
  /** Called with the distance of the finger below its starting point. Negative if the finger is above it. */
  onPull(distance: number): void;
  /** Called with the speed in points per second, which is positive downwards. */
  onPullEnd(speed: number): void;
  onPullCancel(): void;
  /**
   * Set by a sheet that scrolls its list itself. Returns true if the sheet handles a gesture in this direction,
   * whatever the list's scroll position. If not set, the list handles gestures until it is scrolled to its top.
   */
  readonly claimsGesture?: (isDownwards: boolean) => boolean;
}
