import { useEffect } from 'react';
import { Animated, useWindowDimensions } from 'react-native';
import { linearEasing, useReducedMotion } from '../ui_library/motion/motion';
import { band, period } from './highlight_band';

// The progress of the light that moves across skeletons. All skeletons share it, so that they look like one surface.
const progress = new Animated.Value(0);
let shimmers = 0;
let movement: Animated.CompositeAnimation | undefined;

function join(): () => void {
  shimmers++;
  if (!movement) {
    progress.setValue(0);
    movement = Animated.loop(
      Animated.timing(progress, {
        toValue: 1,
        duration: period,
        easing: linearEasing,
        useNativeDriver: true,
      }),
    );
    movement.start();
  }
  return () => {
    shimmers--;
    if (shimmers > 0) return;
    movement?.stop();
    movement = undefined;
  };
}

function MovingHighlight() {
  const { width } = useWindowDimensions();
  useEffect(join, []);
  const translateX = progress.interpolate({ inputRange: [0, 1], outputRange: [-width, width] });
  return <Animated.View style={[band, { width, transform: [{ translateX }] }]} />;
}

export const Highlight = () => !useReducedMotion() && <MovingHighlight />;
