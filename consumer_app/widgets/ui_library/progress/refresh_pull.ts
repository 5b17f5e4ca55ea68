import { reportError } from '../../../shared/error_reporter';

export enum RefreshMode {
  drag = 'drag',
  armed = 'armed',
  snap = 'snap',
  refresh = 'refresh',
  done = 'done',
  canceled = 'canceled',
}

/** Animates the indicator of pull to refresh. Positions are from 0 (hidden) to 1 (pulled as far as possible). */
export interface RefreshMotion {
  setPosition(position: number): void;
  slideTo(position: number, duration: number): Promise<void>;
  shrink(duration: number): Promise<void>;
}

export const armedPosition = 2 / 3;

const pulledShare = 0.25;

/** Handles pull to refresh, one pull at a time. On release, refreshes if the customer has pulled far enough. */
export class RefreshPull {
  mode: RefreshMode | undefined;
  private isStopped = false;

  constructor(
    private readonly motion: RefreshMotion,
    private readonly onModeChange: (mode: RefreshMode | undefined) => void,
  ) {}

  /** Starts a pull. Returns false if the previous pull, or its refresh, hasn't ended. */
  start(): boolean {
    this.isStopped = false;
    if (this.mode) return false;
    this.motion.setPosition(0);
    this.enter(RefreshMode.drag);
    return true;
  }

  pull(distance: number, viewportHeight: number): void {
    if (!this.isPulled) return;
    // The touch is above the point where the pull began: the customer wants to scroll instead.
    if (distance < 0) return this.cancel();
    // The indicator moves at half the speed of the pull.
    let position = distance / 2 / (viewportHeight * pulledShare);
    if (this.mode === RefreshMode.armed) position = Math.max(position, armedPosition);
    this.motion.setPosition(Math.min(1, position));
    if (this.mode === RefreshMode.drag && position >= armedPosition) this.enter(RefreshMode.armed);
  }

  release(onRefresh: () => unknown): void {
    if (this.mode === RefreshMode.armed) void this.refresh(onRefresh);
    else this.cancel();
  }

  cancel(): void {
    if (this.isPulled) void this.end(RefreshMode.canceled, () => this.motion.slideTo(0, 200));
  }

  /** Call when the view is unmounted: no refresh or animation starts after this. */
  stop(): void {
    this.isStopped = true;
    this.enter(undefined);
  }

  private get isPulled(): boolean {
    return this.mode === RefreshMode.drag || this.mode === RefreshMode.armed;
  }

  private async refresh(onRefresh: () => unknown): Promise<void> {
    this.enter(RefreshMode.snap);
    await this.motion.slideTo(armedPosition, 150);
    if (this.isStopped) return;
    this.enter(RefreshMode.refresh);
    try {
      await onRefresh();
    } catch (error) {
      reportError(error);
    }
    if (!this.isStopped) await this.end(RefreshMode.done, () => this.motion.shrink(200));
  }

  private async end(mode: RefreshMode, animateOut: () => Promise<void>): Promise<void> {
    this.enter(mode);
    await animateOut();
    if (!this.isStopped) this.enter(undefined);
  }

  private enter(mode: RefreshMode | undefined): void {
    this.mode = mode;
    this.onModeChange(mode);
  }
}
