/** The list under the finger, for a sheet that moves it itself. */
export interface PulledList {
  readonly offset: () => number;
  readonly scrollTo: (offset: number) => void;
}

export interface PullHandlers {
  /** Asked once the finger moves down with nothing left to scroll. False leaves the touch alone. */
  onPullStart(list?: PulledList): boolean;
  /** How far below its start the finger is; negative when it has gone above it. */
  onPull(distance: number): void;
  /** The speed is in points a second, downwards positive. */
  onPullEnd(speed: number): void;
  onPullCancel(): void;
  /**
   * For a sheet that moves its list itself: whether it wants a finger in this direction, wherever the list stands.
   * Without it the list keeps the finger until it has reached its top.
   */
  readonly wants?: (isDownwards: boolean) => boolean;
}
