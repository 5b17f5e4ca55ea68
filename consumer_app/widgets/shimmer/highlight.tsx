import { useEffect } from 'react';
import { Animated, useWindowDimensions } from 'react-native';
import { linearEasing, useReducedMotion } from '../ui_library/motion/motion';
import { band, period } from './highlight_band';

// The progress of the light that moves across skeletons. All skeletons share it, so that they look like one surface.
const progress = new Animated.Value(0);
let mountedHighlights = 0;
let animation: Animated.CompositeAnimation | undefined;

function startHighlight(): () => void {
  mountedHighlights++;
  if (!animation) {
    progress.setValue(0);
    animation = Animated.loop(
      Animated.timing(progress, {
        toValue: 1,
        duration: period,
        easing: linearEasing,
        useNativeDriver: true,
      }),
    );
    animation.start();
  }
  return () => {
    mountedHighlights--;
    if (mountedHighlights > 0) return;
    animation?.stop();
    animation = undefined;
  };
}

function MovingHighlight() {
  const { width } = useWindowDimensions();
  useEffect(startHighlight, []);
  const translateX = progress.interpolate({ inputRange: [0, 1], outputRange: [-width, width] });
  return <Animated.View style={[band, { width, transform: [{ translateX }] }]} />;
}

export const Highlight = () => !useReducedMotion() && <MovingHighlight />;
