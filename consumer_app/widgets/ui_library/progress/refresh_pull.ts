import { reportError } from '../../../shared/error_reporter';

export enum RefreshMode {
  drag = 'drag',
  armed = 'armed',
  snap = 'snap',
  refresh = 'refresh',
  done = 'done',
  canceled = 'canceled',
}

/** Moves the indicator. Positions go from 0, hidden, to 1, pulled as far as it goes. */
export interface RefreshMotion {
  place(position: number): void;
  glide(position: number, duration: number): Promise<void>;
  shrink(duration: number): Promise<void>;
}

export const armedPosition = 2 / 3;

const pulledShare = 0.25;

/** One pull after the other: follows the finger, and refreshes if it lets go far enough down. */
export class RefreshPull {
  mode: RefreshMode | undefined;
  private isStopped = false;

  constructor(
    private readonly motion: RefreshMotion,
    private readonly onModeChange: (mode: RefreshMode | undefined) => void,
  ) {}

  /** False while an earlier pull has not ended. */
  start(): boolean {
    this.isStopped = false;
    if (this.mode) return false;
    this.motion.place(0);
    this.enter(RefreshMode.drag);
    return true;
  }

  pull(distance: number, viewportHeight: number): void {
    if (!this.isPulled) return;
    // The finger has gone back past its start: the customer wants to scroll.
    if (distance < 0) return this.cancel();
    // Content gives way at half the finger's speed.
    let position = distance / 2 / (viewportHeight * pulledShare);
    if (this.mode === RefreshMode.armed) position = Math.max(position, armedPosition);
    this.motion.place(Math.min(1, position));
    if (this.mode === RefreshMode.drag && position >= armedPosition) this.enter(RefreshMode.armed);
  }

  release(onRefresh: () => unknown): void {
    if (this.mode === RefreshMode.armed) void this.refresh(onRefresh);
    else this.cancel();
  }

  cancel(): void {
    if (this.isPulled) void this.end(RefreshMode.canceled, () => this.motion.glide(0, 200));
  }

  /** The view has gone: nothing more is started or shown. */
  stop(): void {
    this.isStopped = true;
    this.enter(undefined);
  }

  private get isPulled(): boolean {
    return this.mode === RefreshMode.drag || this.mode === RefreshMode.armed;
  }

  private async refresh(onRefresh: () => unknown): Promise<void> {
    this.enter(RefreshMode.snap);
    await this.motion.glide(armedPosition, 150);
    if (this.isStopped) return;
    this.enter(RefreshMode.refresh);
    try {
      await onRefresh();
    } catch (error) {
      reportError(error);
    }
    if (!this.isStopped) await this.end(RefreshMode.done, () => this.motion.shrink(200));
  }

  private async end(mode: RefreshMode, leave: () => Promise<void>): Promise<void> {
    this.enter(mode);
    await leave();
    if (!this.isStopped) this.enter(undefined);
  }

  private enter(mode: RefreshMode | undefined): void {
    this.mode = mode;
    this.onModeChange(mode);
  }
}
