import { useEffect, useState } from 'react';
import { Animated } from 'react-native';
import type { ViewStyle } from 'react-native';
import { linearEasing, useReducedMotion } from '../motion/motion';

/** Rotates endlessly. Fades in and out instead if the customer has reduced motion in the device's settings. */
export function Spinner({ style }: { style: ViewStyle }) {
  const isMotionReduced = useReducedMotion();
  const [progress] = useState(() => new Animated.Value(0));

  useEffect(() => {
    const cycle = Animated.timing(progress, {
      toValue: 1,
      duration: isMotionReduced ? 2400 : 900,
      easing: linearEasing,
      useNativeDriver: true,
    });
    const loop = Animated.loop(cycle);
    loop.start();
    return () => loop.stop();
  }, [progress, isMotionReduced]);

  const motion = isMotionReduced
    ? { opacity: progress.interpolate({ inputRange: [0, 0.5, 1], outputRange: [1, 0.4, 1] }) }
    : {
        transform: [
          { rotate: progress.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '360deg'] }) },
        ],
      };
  return <Animated.View style={[style, motion]} />;
}
