import { useSyncExternalStore } from 'react';
import { AccessibilityInfo, Animated, Platform } from 'react-native';
import { Listeners } from '../../../shared/listeners';

/**
 * True if animations can run in native code. Browsers animate in JavaScript, and requesting the native driver there
 * only logs a warning.
 */
export const hasNativeDriver = Platform.OS !== 'web';

export const linearEasing = (time: number) => time;

const easeInOut = (time: number) => time * time * (3 - 2 * time);

export const animateTo = (
  value: Animated.Value,
  toValue: number,
  duration: number,
  easing = easeInOut,
) => Animated.timing(value, { toValue, duration, easing, useNativeDriver: hasNativeDriver });

let isMotionReduced = false;
let isWatching = false;
const listeners = new Listeners<void>();

function update(value: boolean): void {
  isMotionReduced = value;
  listeners.notify();
}

function subscribe(listener: () => void): () => void {
  if (!isWatching) {
    isWatching = true;
    AccessibilityInfo.addEventListener('reduceMotionChanged', update);
    AccessibilityInfo.isReduceMotionEnabled().then(update, () => {});
  }
  return listeners.add(listener);
}

const read = () => isMotionReduced;

/** True if the customer has reduced motion in the device's settings. */
export const useReducedMotion = (): boolean => useSyncExternalStore(subscribe, read, read);
