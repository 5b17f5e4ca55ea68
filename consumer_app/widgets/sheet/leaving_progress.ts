import { useNavigation } from '@react-navigation/native';
import { useCardAnimation } from '@react-navigation/stack';
import type { StackNavigationOptions, StackNavigationProp } from '@react-navigation/stack';
import { useLayoutEffect } from 'react';
import type { Animated } from 'react-native';
import { linearEasing, useReducedMotion } from '../ui_library/motion/motion';

export const slideTime = 200;

const timing = (duration: number) =>
  ({ animation: 'timing', config: { duration, easing: linearEasing } }) as const;

const animatedOptions: StackNavigationOptions = {
  animation: 'default',
  gestureDirection: 'vertical',
  transitionSpec: { open: timing(0), close: timing(slideTime) },
  // Don't animate the whole page: the sheet or dialog animates its own parts.
  cardStyleInterpolator: () => ({}),
};

/**
 * Returns a value that is 1 while a sheet or dialog is open, and animates to 0 after it was closed. The navigator only
 * unmounts the sheet or dialog after that.
 */
export function useLeavingProgress(): Animated.AnimatedInterpolation<number> {
  const navigation = useNavigation<StackNavigationProp<Record<string, undefined>>>();
  const isMotionReduced = useReducedMotion();
  useLayoutEffect(() => {
    navigation.setOptions(
      isMotionReduced ? { ...animatedOptions, animation: 'none' } : animatedOptions,
    );
  }, [navigation, isMotionReduced]);
  return useCardAnimation().current.progress;
}
