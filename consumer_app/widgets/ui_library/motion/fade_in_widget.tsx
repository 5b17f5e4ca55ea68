import { useEffect, useState } from 'react';
import type { ReactNode } from 'react';
import { Animated } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import { linearEasing, animateTo } from './motion';

export function FadeInWidget({
  milliseconds,
  style,
  children,
}: {
  milliseconds: number;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}) {
  const [opacity] = useState(() => new Animated.Value(0));
  const [duration] = useState(milliseconds);
  useEffect(() => animateTo(opacity, 1, duration, linearEasing).start(), [opacity, duration]);
  return <Animated.View style={[style, { opacity }]}>{children}</Animated.View>;
}
