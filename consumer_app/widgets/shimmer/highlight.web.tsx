import { useState } from 'react';
import { View, useWindowDimensions } from 'react-native';
import type { ViewStyle } from 'react-native';
import { useReducedMotion } from '../ui_library/motion/motion';
import { band, period } from './highlight_band';

const sweep = {
  animationKeyframes: {
    from: { transform: 'translateX(-100%)' },
    to: { transform: 'translateX(100%)' },
  },
  animationDuration: `${period}ms`,
  animationTimingFunction: 'linear',
  animationIterationCount: 'infinite',
};

/**
 * The light that moves across a skeleton. This is a CSS animation: it runs without JavaScript, and pauses while the
 * page is hidden.
 */
export function Highlight() {
  const { width } = useWindowDimensions();
  // A negative delay synchronises this shimmer with those that are already moving.
  const [animationDelay] = useState(() => `-${Math.round(performance.now() % period)}ms`);
  if (useReducedMotion()) return null;
  return <View style={[band, { width }, { ...sweep, animationDelay } as ViewStyle]} />;
}
