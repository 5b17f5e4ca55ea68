import { View } from 'react-native';
import type { ViewStyle } from 'react-native';
import { useReducedMotion } from '../motion/motion';

const endless = { animationIterationCount: 'infinite' };

const turning = {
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

/** Animated by the browser instead of JavaScript, so that it turns smoothly while the app renders a page. */
export function Spinner({ style }: { style: ViewStyle }) {
  const motion = useReducedMotion() ? fading : turning;
  return <View style={[style, motion as ViewStyle]} />;
}
