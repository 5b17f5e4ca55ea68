import { useEffect, useRef, useState } from 'react';
import type { ComponentRef, ReactNode } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { animateTo, useReducedMotion } from '../ui_library/motion/motion';
import { inertProps } from '../ui_library/inert_props';
import { moveFocus } from './move_focus';
import { SheetBody } from './sheet_body';
import { PagePosition } from './switcher_pages';

export const switchTime = 300;

const dialogSlide = 0.01;

export function SwitcherPageView({
  place,
  isLeaving,
  isFirst,
  isInFlow,
  isDialog,
  width,
  room,
  onHeight,
  onGone,
  children,
}: {
  place: PagePosition;
  /** True if the page has to be unmounted when its animation has ended. */
  isLeaving: boolean;
  isFirst: boolean;
  isInFlow: boolean;
  isDialog: boolean;
  width: number;
  room: number;
  onHeight: (height: number) => void;
  onGone: () => void;
  children: ReactNode;
}) {
  const [progress] = useState(
    () => new Animated.Value(isFirst ? PagePosition.front : PagePosition.gone),
  );
  const [height, setHeight] = useState(0);
  const isReduced = useReducedMotion();
  const view = useRef<ComponentRef<typeof View>>(null);
  const isFront = place === PagePosition.front;

  const latest = useRef({ isReduced, onGone, height, onHeight });
  useEffect(() => {
    latest.current = { isReduced, onGone, height, onHeight };
  });

  const lastPlace = useRef(isFirst ? PagePosition.front : undefined);
  const isMoving = useRef(false);
  useEffect(() => {
    const { current } = latest;
    if (lastPlace.current === place) {
      // The page was already covered when it was removed, so there is no animation to wait for: unmount it immediately.
      if (isLeaving && !isMoving.current) current.onGone();
      return;
    }
    lastPlace.current = place;
    isMoving.current = true;
    if (place === PagePosition.front) {
      moveFocus(view.current);
      if (current.height > 0) current.onHeight(current.height);
    }
    animateTo(progress, place, current.isReduced ? 0 : switchTime).start(({ finished }) => {
      if (!finished) return;
      isMoving.current = false;
      latest.current.onGone();
    });
  }, [progress, place, isLeaving]);

  const slide = { inputRange: [-1, 0, 1] };
  const motion = isDialog
    ? {
        opacity: progress.interpolate({ ...slide, outputRange: [0, 1, 0] }),
        transform: [{ translateY: Animated.multiply(progress, height * dialogSlide) }],
      }
    : { transform: [{ translateX: Animated.multiply(progress, width) }] };

  return (
    <Animated.View
      ref={view}
      {...inertProps(!isFront)}
      onLayout={(event) => {
        setHeight(event.nativeEvent.layout.height);
        onHeight(event.nativeEvent.layout.height);
      }}
      style={[{ maxHeight: room }, !isInFlow && styles.onTop, motion]}
    >
      <SheetBody room={room}>{children}</SheetBody>
    </Animated.View>
  );
}

const styles = StyleSheet.create({ onTop: { position: 'absolute', top: 0, left: 0, right: 0 } });
