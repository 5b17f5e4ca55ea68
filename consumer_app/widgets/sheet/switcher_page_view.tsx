import { useEffect, useRef, useState } from 'react';
import type { ComponentRef, ReactNode } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import type { ViewStyle } from 'react-native';
import { glideTo, useReducedMotion } from '../ui_library/motion/motion';
import { moveFocus } from './move_focus';
import { SheetBody } from './sheet_body';
import { PagePlace } from './switcher_pages';

export const switchTime = 300;

const dialogSlide = 0.01;

// Keeps the keyboard out of a covered page, whose fields and scroll positions stay as they are.
const invisible = { visibility: 'hidden' } as ViewStyle;

export function SwitcherPageView({
  place,
  isFirst,
  isInFlow,
  isDialog,
  width,
  room,
  onHeight,
  onGone,
  children,
}: {
  place: PagePlace;
  isFirst: boolean;
  isInFlow: boolean;
  isDialog: boolean;
  width: number;
  room: number;
  onHeight: (height: number) => void;
  onGone: () => void;
  children: ReactNode;
}) {
  const [progress] = useState(() => new Animated.Value(isFirst ? PagePlace.front : PagePlace.gone));
  const [settledPlace, setSettledPlace] = useState(isFirst ? place : undefined);
  const [height, setHeight] = useState(0);
  const isReduced = useReducedMotion();
  const view = useRef<ComponentRef<typeof View>>(null);
  const isFront = place === PagePlace.front;

  const latest = useRef({ isReduced, onGone, height, onHeight });
  useEffect(() => {
    latest.current = { isReduced, onGone, height, onHeight };
  });

  const lastPlace = useRef(isFirst ? PagePlace.front : undefined);
  useEffect(() => {
    if (lastPlace.current === place) return;
    lastPlace.current = place;
    const { current } = latest;
    if (place === PagePlace.front) {
      moveFocus(view.current);
      if (current.height > 0) current.onHeight(current.height);
    }
    glideTo(progress, place, current.isReduced ? 0 : switchTime).start(({ finished }) => {
      if (!finished) return;
      setSettledPlace(place);
      latest.current.onGone();
    });
  }, [progress, place]);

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
      aria-hidden={!isFront}
      onLayout={(event) => {
        setHeight(event.nativeEvent.layout.height);
        onHeight(event.nativeEvent.layout.height);
      }}
      style={[
        { maxHeight: room, pointerEvents: isFront ? 'auto' : 'none' },
        !isInFlow && styles.onTop,
        !isFront && settledPlace === place && invisible,
        motion,
      ]}
    >
      <SheetBody room={room}>{children}</SheetBody>
    </Animated.View>
  );
}

const styles = StyleSheet.create({ onTop: { position: 'absolute', top: 0, left: 0, right: 0 } });
