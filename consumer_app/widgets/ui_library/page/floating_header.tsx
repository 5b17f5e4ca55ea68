import { useEffect, useState } from 'react';
import type { ReactNode } from 'react';
import { Animated, StyleSheet } from 'react-native';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { animateTo } from '../motion/motion';

const settleDelay = 150;
const slideTime = 200;

/** Moves a header along with the list below it, without rendering either of them again. */
export class HeaderMotion {
  /** The height of the part of the header that is scrolled out of view. */
  readonly animatedHiddenHeight = new Animated.Value(0);
  private height = 0;
  private hiddenHeight = 0;
  private offset = 0;
  private settleTimer: ReturnType<typeof setTimeout> | undefined;

  /**
   * Returns the scroll handler for one list. If several lists share the header, each needs its own handler, because the
   * handler stores the list's latest scroll position.
   */
  createScrollHandler(): (event: NativeSyntheticEvent<NativeScrollEvent>) => void {
    let previous = 0;
    return ({ nativeEvent }) => {
      const offset = Math.max(0, nativeEvent.contentOffset.y);
      const step = offset - previous;
      previous = this.offset = offset;
      clearTimeout(this.settleTimer);
      if (step < 0) this.show();
      else this.hideBy(step);
      const isHalfHidden = this.hiddenHeight > 0 && this.hiddenHeight < this.height;
      if (isHalfHidden) this.settleTimer = setTimeout(() => this.settle(), settleDelay);
    };
  }

  readonly show = (): void => this.slideTo(0);

  setHeight(height: number): void {
    this.height = height;
  }

  stop(): void {
    clearTimeout(this.settleTimer);
  }

  private hideBy(step: number): void {
    const hiddenHeight = Math.min(this.height, this.hiddenHeight + step);
    if (hiddenHeight === this.hiddenHeight) return;
    this.hiddenHeight = hiddenHeight;
    this.animatedHiddenHeight.setValue(hiddenHeight);
  }

  private settle(): void {
    this.slideTo(
      this.hiddenHeight * 2 > this.height && this.offset >= this.height ? this.height : 0,
    );
  }

  private slideTo(hiddenHeight: number): void {
    if (hiddenHeight === this.hiddenHeight) return;
    this.hiddenHeight = hiddenHeight;
    animateTo(this.animatedHiddenHeight, hiddenHeight, slideTime).start();
  }
}

/**
 * A bar on top of a list. It scrolls away with the list, and reappears as soon as the customer scrolls back up. Pass
 * the result of `motion.createScrollHandler()` to the list's `onScroll`, and add the height from `onHeight` as space
 * above the first row.
 */
export function FloatingHeader({
  motion,
  onHeight,
  children,
}: {
  motion: HeaderMotion;
  onHeight: (height: number) => void;
  children: ReactNode;
}) {
  const [translateY] = useState(() => Animated.multiply(motion.animatedHiddenHeight, -1));
  useEffect(() => () => motion.stop(), [motion]);
  return (
    <Animated.View
      onLayout={({ nativeEvent }) => {
        motion.setHeight(nativeEvent.layout.height);
        onHeight(nativeEvent.layout.height);
      }}
      // Shows the bar again when the keyboard's focus moves to one of its controls.
      onFocus={motion.show}
      style={[styles.bar, { transform: [{ translateY }] }]}
    >
      {children}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  bar: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 1, backgroundColor: 'white' },
});
