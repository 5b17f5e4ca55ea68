export interface PullHandlers {
  /** Asked once the finger moves down with nothing left to scroll. False leaves the touch alone. */
  onPullStart(): boolean;
  /** How far below its start the finger is; negative when it has gone above it. */
  onPull(distance: number): void;
  /** The speed is in points a second, downwards positive. */
  onPullEnd(speed: number): void;
  onPullCancel(): void;
}
