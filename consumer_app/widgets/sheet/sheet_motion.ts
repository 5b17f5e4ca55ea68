import { Animated } from 'react-native';
import { Listeners } from '../../shared/listeners';
import { linearEasing, animateTo } from '../ui_library/motion/motion';
import { slideTime } from './leaving_progress';
import type { PulledList, PullHandlers } from './pull_handlers';
import { fitSheet, snapPointFor, distributeDrag } from './sheet_drag';
import type { SheetFit } from './sheet_drag';

/**
 * Controls how much of a draggable sheet is visible. Touches, the mouse wheel, the keyboard and changes of the content
 * all move the sheet.
 */
export class SheetMotion implements PullHandlers {
  readonly animatedHeight = new Animated.Value(0);
  private isMotionReduced = false;
  private staysFullyOpen = false;
  private height = 0;
  private contentHeight = 0;
  private fit: SheetFit = { height: 0, overflows: false };
  private startPosition = { visibleHeight: 0, offset: 0 };
  private list: PulledList | undefined;
  private readonly momentumOffset = new Animated.Value(0);
  private readonly listeners = new Listeners<void>();
  readonly subscribe = this.listeners.add;

  constructor(
    private availableHeight: number,
    private readonly close: () => void,
  ) {}

  get isFullyOpen(): boolean {
    return !this.fit.overflows || this.height >= this.availableHeight;
  }

  readonly readFullyOpen = () => this.isFullyOpen;

  setReducedMotion(isMotionReduced: boolean): void {
    this.isMotionReduced = isMotionReduced;
  }

  /** Sets the available height. Call this when that height changes, such as when the on-screen keyboard opens. */
  setAvailableHeight(availableHeight: number): void {
    this.availableHeight = availableHeight;
    if (this.contentHeight > 0) this.fitTo(this.contentHeight);
  }

  fitTo(contentHeight: number): void {
    const { fit: previousFit, isFullyOpen } = this;
    this.contentHeight = contentHeight;
    this.fit = fitSheet(contentHeight, this.availableHeight);
    // After `openFully`, keep a sheet with long content fully open.
    if (this.fit.overflows && this.staysFullyOpen) this.moveTo(this.availableHeight);
    // The content didn't fit on the screen before, and still doesn't: keep the height of the sheet, or reduce it to the
    // available height.
    else if (previousFit.overflows && this.fit.overflows)
      this.moveTo(Math.min(this.height, this.availableHeight));
    // The content is now too long for the screen, such as after loading. Open the sheet halfway, unless it is already
    // higher.
    else if (this.fit.overflows) this.moveTo(Math.max(this.height, this.fit.height));
    else this.moveTo(this.fit.height);
    // New content can change whether the sheet is fully open, even if the sheet hasn't moved. Notify the listeners of
    // that, too.
    this.notifyIfFullyOpenChanged(isFullyOpen);
  }

  /** Opens the sheet as far as possible, now and when more content has loaded. */
  openFully(): void {
    this.staysFullyOpen = true;
    if (this.fit.overflows) this.moveTo(this.availableHeight);
  }

  /**
   * Returns true if the sheet handles the gesture. Until the sheet is fully open, it handles all gestures. After that,
   * it leaves upward gestures to its list.
   */
  claimsGesture = (isDownwards: boolean): boolean => {
    // If the list is still scrolling with momentum, stop it: the new gesture now controls the movement.
    this.momentumOffset.stopAnimation();
    return isDownwards || !this.isFullyOpen;
  };

  onPullStart(list?: PulledList): boolean {
    this.momentumOffset.stopAnimation();
    this.animatedHeight.stopAnimation();
    this.list = list;
    this.startPosition = { visibleHeight: this.height, offset: list?.offset() ?? 0 };
    return true;
  }

  onPull(distance: number): void {
    const maxHeight = this.fit.overflows ? this.availableHeight : this.fit.height;
    const { offset, visibleHeight } = distributeDrag(this.startPosition, distance, maxHeight);
    this.setHeight(visibleHeight);
    this.animatedHeight.setValue(visibleHeight);
    this.list?.scrollTo(offset);
  }

  onPullEnd(speed: number): void {
    const restingHeight = snapPointFor(this.height, speed, this.fit, this.availableHeight);
    if (restingHeight === 0) this.close();
    else if (restingHeight !== this.height) this.moveTo(restingHeight);
    else this.scrollWithMomentum(speed);
  }

  onPullCancel(): void {
    this.moveTo(Math.max(this.height, this.fit.height));
  }

  private moveTo(height: number): void {
    if (height === this.height) return;
    this.setHeight(height);
    animateTo(
      this.animatedHeight,
      height,
      this.isMotionReduced ? 0 : slideTime,
      linearEasing,
    ).start();
  }

  private setHeight(height: number): void {
    const { isFullyOpen } = this;
    this.height = height;
    this.notifyIfFullyOpenChanged(isFullyOpen);
  }

  private notifyIfFullyOpenChanged(wasFullyOpen: boolean): void {
    if (wasFullyOpen !== this.isFullyOpen) this.listeners.notify();
  }

  /** Continues to scroll the list with the momentum of the gesture, like a list outside of a sheet. */
  private scrollWithMomentum(speed: number): void {
    const { momentumOffset, list } = this;
    if (!list || speed === 0 || this.isMotionReduced) return;
    momentumOffset.setValue(list.offset());
    const listener = momentumOffset.addListener(({ value }) => list.scrollTo(Math.max(0, value)));
    Animated.decay(momentumOffset, { velocity: -speed / 1000, useNativeDriver: false }).start(() =>
      momentumOffset.removeListener(listener),
    );
  }
}
