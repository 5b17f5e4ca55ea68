/** The list that the customer touches inside a `PullArea`. Lets a sheet scroll that list itself. */
export interface PulledList {
  readonly offset: () => number;
  readonly scrollTo: (offset: number) => void;
}

export interface PullHandlers {
  /** Called when a pull begins, with the touched list. Return false to ignore the gesture. */
  onPullStart(list?: PulledList): boolean;
  /** Called with the distance of the touch below the point where the pull began. Negative if the touch is above it. */
  onPull(distance: number): void;
  /** Called with the speed in points per second, which is positive downwards. */
  onPullEnd(speed: number): void;
  onPullCancel(): void;
  /**
   * Returns true if the sheet handles the gesture, and false if the list inside the sheet scrolls instead. By default,
   * the sheet only handles downward gestures while the list is at its top.
   */
  readonly claimsGesture?: (isDownwards: boolean) => boolean;
}
