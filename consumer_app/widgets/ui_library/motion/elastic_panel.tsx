import { useRef, useState } from 'react';
import type { ReactNode } from 'react';
import { Animated, Pressable } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import { animateTo, useReducedMotion } from './motion';

enum PressState {
  down = 'PressState.down',
  up = 'PressState.up',
  cancel = 'PressState.cancel',
}

const period = 0.2;

/** An easing function that overshoots, then swings back and forth ever less. */
const springOut = (time: number) =>
  2 ** (-10 * time) * Math.sin(((time - period / 4) * 2 * Math.PI) / period) + 1;

/** Shrinks while pressed. On release, springs back and calls `onTap`. */
export function ElasticPanel({
  onTap,
  children,
  accessibilityLabel,
  style,
}: {
  onTap: () => void;
  children: ReactNode;
  accessibilityLabel?: string | undefined;
  style?: StyleProp<ViewStyle>;
}) {
  const [scale] = useState(() => new Animated.Value(1));
  const lastPressState = useRef(PressState.cancel);
  const isMotionReduced = useReducedMotion();

  const moveTo = (state: PressState) => {
    lastPressState.current = state;
    if (isMotionReduced) return;
    if (state === PressState.up) animateTo(scale, 1, 600, springOut).start();
    else animateTo(scale, state === PressState.down ? 0.95 : 1, 100).start();
  };

  return (
    <Pressable
      role="button"
      aria-label={accessibilityLabel}
      style={style}
      onPressIn={() => moveTo(PressState.down)}
      // Restores the full size, unless `onPress` was called first: it has already started its own animation.
      onPressOut={() => {
        if (lastPressState.current === PressState.down) moveTo(PressState.cancel);
      }}
      onPress={() => {
        moveTo(PressState.up);
        onTap();
      }}
    >
      <Animated.View style={{ transform: [{ scale }] }}>{children}</Animated.View>
    </Pressable>
  );
}
