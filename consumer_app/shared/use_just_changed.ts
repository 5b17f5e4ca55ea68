import { useEffect, useState } from 'react';
import { doubleTapWindow } from './double_taps';

/**
 * True for 500 ms after each change of `value`, when a tap may be meant for the previous content. If `initialValue`
 * differs from `value`, also true for 500 ms after the view was mounted.
 */
export function useJustChanged<T>(value: T, initialValue = value): boolean {
  const [settled, setSettled] = useState(initialValue);
  useEffect(() => {
    const timer = setTimeout(() => setSettled(value), doubleTapWindow);
    return () => clearTimeout(timer);
  }, [value]);
  return settled !== value;
}
