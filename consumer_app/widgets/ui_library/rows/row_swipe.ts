import { Animated, PanResponder } from 'react-native';
import { animateTo } from '../motion/motion';

/** `open` also while the customer swipes the row. `removed` while the space of a swiped-away row collapses. */
export type RowPhase = 'closed' | 'open' | 'removed';

const slideTime = 200;
const collapseTime = 300;
const removalShare = 0.55;
const flickSpeed = 0.5;

interface SlideRules {
  /** The share of the row's width that its actions take up. */
  readonly openShare: number;
  /**
   * Called after the customer has swiped the row off the screen. If not set, swipes can only open and close the row.
   */
  readonly onSwipedAway?: (() => void) | undefined;
}

/**
 * Returns whether a row closes, opens or leaves the screen when the customer releases it. `distance` is how far the row
 * is left of its closed position. `speed` is positive if the row moves to the left.
 */
export function snapPointFor(
  distance: number,
  speed: number,
  width: number,
  { openShare, onSwipedAway }: SlideRules,
): RowPhase {
  if (speed < -flickSpeed) return 'closed';
  if (onSwipedAway && distance > width * removalShare) return 'removed';
  return speed > flickSpeed || distance > (width * openShare) / 2 ? 'open' : 'closed';
}

/** Handles the gesture on one row: moves the row with the swipe, then opens, closes or removes the row. */
export class RowSwipe {
  readonly x = new Animated.Value(0);
  readonly height = new Animated.Value(0);
  private size = { width: 0, height: 0 };
  private isMotionReduced = false;
  private rules: SlideRules = { openShare: 0 };
  /** The horizontal position at which the row rests. */
  private position = 0;

  readonly panHandlers = PanResponder.create({
    // Handles taps on an open row, which close it.
    onStartShouldSetPanResponder: () => this.position < 0,
    onMoveShouldSetPanResponder: (_event, { dx, dy }) =>
      Math.abs(dx) > Math.max(8, Math.abs(dy)) && (dx < 0 || this.position < 0),
    onPanResponderGrant: () => this.onPhase('open'),
    onPanResponderMove: (_event, { dx }) => this.x.setValue(Math.min(0, this.position + dx)),
    onPanResponderRelease: (_event, { dx, vx }) => this.release(-this.position - dx, -vx, dx === 0),
    onPanResponderTerminationRequest: () => false,
    onPanResponderTerminate: () => this.close(),
  }).panHandlers;

  constructor(private readonly onPhase: (phase: RowPhase) => void) {}

  measure(size: { width: number; height: number }): void {
    this.size = size;
  }

  update(rules: SlideRules, isMotionReduced: boolean): void {
    this.rules = rules;
    this.isMotionReduced = isMotionReduced;
  }

  /** Opens or closes the row without a swipe, for example after a tap. */
  readonly toggle = () => {
    if (this.position < 0) this.close();
    else this.open();
  };

  readonly close = () => {
    this.slideTo(0, () => this.onPhase('closed'));
  };

  private release(distance: number, speed: number, isTap: boolean): void {
    const snapPoint = isTap ? 'closed' : snapPointFor(distance, speed, this.size.width, this.rules);
    if (snapPoint === 'closed') this.close();
    else if (snapPoint === 'open') this.open();
    else this.slideTo(-this.size.width - 8, () => this.collapse());
  }

  private open(): void {
    this.onPhase('open');
    this.slideTo(-this.size.width * this.rules.openShare);
  }

  private slideTo(position: number, then?: () => void): void {
    this.position = position;
    animateTo(this.x, position, this.isMotionReduced ? 0 : slideTime).start(({ finished }) => {
      if (finished) then?.();
    });
  }

  private collapse(): void {
    this.height.setValue(this.size.height);
    this.onPhase('removed');
    const duration = this.isMotionReduced ? 0 : collapseTime;
    Animated.timing(this.height, { toValue: 0, duration, useNativeDriver: false }).start(() => {
      this.rules.onSwipedAway?.();
      // Make the row visible again if `onSwipedAway` hasn't removed it from the list.
      setTimeout(this.close, 100);
    });
  }
}
