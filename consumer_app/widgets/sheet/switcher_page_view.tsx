import { useEffect, useRef, useState } from 'react';
import type { ComponentRef, ReactNode } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { animateTo, useReducedMotion } from '../ui_library/motion/motion';
import { inertProps } from '../ui_library/inert_props';
import { moveFocus } from './move_focus';
import { SheetBody } from './sheet_body';
import { PagePosition } from './switcher_pages';

export const switchTime = 300;

const dialogSlideShare = 0.01;

export function SwitcherPageView({
  position,
  isLeaving,
  isFirst,
  isInFlow,
  isDialog,
  width,
  maxHeight,
  onHeight,
  onTransitionEnd,
  children,
}: {
  position: PagePosition;
  /** True if the page has to be unmounted when its animation has ended. */
  isLeaving: boolean;
  isFirst: boolean;
  isInFlow: boolean;
  isDialog: boolean;
  width: number;
  maxHeight: number;
  onHeight: (height: number) => void;
  onTransitionEnd: () => void;
  children: ReactNode;
}) {
  const [progress] = useState(
    () => new Animated.Value(isFirst ? PagePosition.top : PagePosition.outside),
  );
  const [height, setHeight] = useState(0);
  const isMotionReduced = useReducedMotion();
  const view = useRef<ComponentRef<typeof View>>(null);
  const isOnTop = position === PagePosition.top;

  const latest = useRef({ isMotionReduced, onTransitionEnd, height, onHeight });
  useEffect(() => {
    latest.current = { isMotionReduced, onTransitionEnd, height, onHeight };
  });

  const lastPosition = useRef(isFirst ? PagePosition.top : undefined);
  const isMoving = useRef(false);
  useEffect(() => {
    const { current } = latest;
    if (lastPosition.current === position) {
      // The page was already covered when it was removed, so there is no animation to wait for: unmount it immediately.
      if (isLeaving && !isMoving.current) current.onTransitionEnd();
      return;
    }
    lastPosition.current = position;
    isMoving.current = true;
    if (position === PagePosition.top) {
      moveFocus(view.current);
      if (current.height > 0) current.onHeight(current.height);
    }
    animateTo(progress, position, current.isMotionReduced ? 0 : switchTime).start(
      ({ finished }) => {
        if (!finished) return;
        isMoving.current = false;
        latest.current.onTransitionEnd();
      },
    );
  }, [progress, position, isLeaving]);

  const slide = { inputRange: [-1, 0, 1] };
  const motion = isDialog
    ? {
        opacity: progress.interpolate({ ...slide, outputRange: [0, 1, 0] }),
        transform: [{ translateY: Animated.multiply(progress, height * dialogSlideShare) }],
      }
    : { transform: [{ translateX: Animated.multiply(progress, width) }] };

  return (
    <Animated.View
      ref={view}
      {...inertProps(!isOnTop)}
      onLayout={(event) => {
        setHeight(event.nativeEvent.layout.height);
        onHeight(event.nativeEvent.layout.height);
      }}
      style={[{ maxHeight }, !isInFlow && styles.onTop, motion]}
    >
      <SheetBody maxHeight={maxHeight}>{children}</SheetBody>
    </Animated.View>
  );
}

const styles = StyleSheet.create({ onTop: { position: 'absolute', top: 0, left: 0, right: 0 } });
