import { useEffect, useState } from 'react';
import type { ReactNode } from 'react';
import { Animated, Easing } from 'react-native';
import { glideTo } from './motion';

/** Fades in once, when it appears. */
export function FadeInWidget({
  milliseconds,
  children,
}: {
  milliseconds: number;
  children: ReactNode;
}) {
  const [opacity] = useState(() => new Animated.Value(0));
  const [duration] = useState(milliseconds);
  useEffect(() => glideTo(opacity, 1, duration, Easing.linear).start(), [opacity, duration]);
  return <Animated.View style={{ opacity }}>{children}</Animated.View>;
}
