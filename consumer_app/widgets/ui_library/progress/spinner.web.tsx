import { View } from 'react-native';
import type { ViewStyle } from 'react-native';
import { useReducedMotion } from '../motion/motion';

const endless = { animationIterationCount: 'infinite' };

const rotating = {
  ...endless,
  animationKeyframes: { from: { transform: 'rotate(0deg)' }, to: { transform: 'rotate(360deg)' } },
  animationDuration: '900ms',
  animationTimingFunction: 'linear',
};

const fading = {
  ...endless,
  animationKeyframes: { from: { opacity: 1 }, to: { opacity: 0.4 } },
  animationDuration: '1200ms',
  animationDirection: 'alternate',
};

/** Uses a CSS animation, which stays smooth while JavaScript is busy. */
export function Spinner({ style }: { style: ViewStyle }) {
  const motion = useReducedMotion() ? fading : rotating;
  return <View style={[style, motion as ViewStyle]} />;
}
