import { Animated } from 'react-native';
import { Listeners } from '../../shared/listeners';
import { linearEasing, animateTo } from '../ui_library/motion/motion';
import { slideTime } from './leaving_progress';
import type { PulledList, PullHandlers } from './pull_handlers';
import { fitSheet, snapPointFor, distributeDrag } from './sheet_drag';
import type { SheetFit } from './sheet_drag';

/**
 * Controls how much of a draggable sheet is visible. Fingers, the mouse wheel, the keyboard and changes of the content
 * all move the sheet.
 */
export class SheetMotion implements PullHandlers {
  readonly visible = new Animated.Value(0);
  private isReduced = false;
  private isWanted = false;
  private height = 0;
  private contentHeight = 0;
  private fit: SheetFit = { height: 0, overflows: false };
  private start = { visible: 0, offset: 0 };
  private list: PulledList | undefined;
  private readonly glide = new Animated.Value(0);
  private readonly listeners = new Listeners<void>();
  readonly subscribe = this.listeners.add;

  constructor(
    private room: number,
    private readonly close: () => void,
  ) {}

  get isFullyOpen(): boolean {
    return !this.fit.overflows || this.height >= this.room;
  }

  readonly readFullyOpen = () => this.isFullyOpen;

  reduce(isReduced: boolean): void {
    this.isReduced = isReduced;
  }

  /** Sets the available height. Call this when that height changes, such as when Android's keyboard opens. */
  setRoom(room: number): void {
    this.room = room;
    if (this.contentHeight > 0) this.fitTo(this.contentHeight);
  }

  fitTo(contentHeight: number): void {
    const { fit: last, isFullyOpen } = this;
    this.contentHeight = contentHeight;
    this.fit = fitSheet(contentHeight, this.room);
    // After `openFully`, keep the sheet fully open. Otherwise, keep the customer's position if there is enough space.
    if (this.fit.overflows && this.isWanted) this.moveTo(this.room);
    else if (last.overflows && this.fit.overflows) this.moveTo(Math.min(this.height, this.room));
    // A long list has replaced its skeleton. Open the sheet halfway, but don't shrink it if the skeleton was higher.
    else if (this.fit.overflows) this.moveTo(Math.max(this.height, this.fit.height));
    else this.moveTo(this.fit.height);
    // New content can change whether the sheet is fully open, even if the sheet hasn't moved. Notify the listeners of
    // that, too.
    this.notifyIfOpened(isFullyOpen);
  }

  /** Opens the sheet as far as possible, now and when more content has loaded. */
  openFully(): void {
    this.isWanted = true;
    if (this.fit.overflows) this.moveTo(this.room);
  }

  /**
   * Returns true if the sheet handles the gesture. Until the sheet is fully open, it handles all gestures. After that,
   * it leaves upward gestures to its list.
   */
  claimsGesture = (isDownwards: boolean): boolean => {
    // Stop the momentum of the list, which would work against the finger.
    this.glide.stopAnimation();
    return isDownwards || !this.isFullyOpen;
  };

  onPullStart(list?: PulledList): boolean {
    this.glide.stopAnimation();
    this.visible.stopAnimation();
    this.list = list;
    this.start = { visible: this.height, offset: list?.offset() ?? 0 };
    return true;
  }

  onPull(distance: number): void {
    const highest = this.fit.overflows ? this.room : this.fit.height;
    const { offset, visible } = distributeDrag(this.start, distance, highest);
    this.place(visible);
    this.visible.setValue(visible);
    this.list?.scrollTo(offset);
  }

  onPullEnd(speed: number): void {
    const rest = snapPointFor(this.height, speed, this.fit, this.room);
    if (rest === 0) this.close();
    else if (rest !== this.height) this.moveTo(rest);
    else this.scrollWithMomentum(speed);
  }

  onPullCancel(): void {
    this.moveTo(Math.max(this.height, this.fit.height));
  }

  private moveTo(height: number): void {
    if (height === this.height) return;
    this.place(height);
    animateTo(this.visible, height, this.isReduced ? 0 : slideTime, linearEasing).start();
  }

  private place(height: number): void {
    const { isFullyOpen } = this;
    this.height = height;
    this.notifyIfOpened(isFullyOpen);
  }

  private notifyIfOpened(wasFullyOpen: boolean): void {
    if (wasFullyOpen !== this.isFullyOpen) this.listeners.notify();
  }

  /** Continues to scroll the list with the momentum of the finger, like a list outside of a sheet. */
  private scrollWithMomentum(speed: number): void {
    const { glide, list } = this;
    if (!list || speed === 0 || this.isReduced) return;
    glide.setValue(list.offset());
    const listener = glide.addListener(({ value }) => list.scrollTo(Math.max(0, value)));
    Animated.decay(glide, { velocity: -speed / 1000, useNativeDriver: false }).start(() =>
      glide.removeListener(listener),
    );
  }
}
