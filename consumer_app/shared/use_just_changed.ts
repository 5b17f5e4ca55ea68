import { useEffect, useState } from 'react';
import { doubleTapWindow } from './double_taps';

/**
 * True for a moment after each change of `value`: a tap can still be meant for what was there before. Pass another
 * value as `before` to begin with true.
 */
export function useJustChanged<T>(value: T, before = value): boolean {
  const [settled, setSettled] = useState(before);
  useEffect(() => {
    const timer = setTimeout(() => setSettled(value), doubleTapWindow);
    return () => clearTimeout(timer);
  }, [value]);
  return settled !== value;
}
