import { useEffect, useState } from 'react';
import { doubleTapWindow } from './double_taps';

/**
 * True for 500 ms after each change of `value`: a tap in that time may be meant for the previous content. To also get
 * true for the first 500 ms after the view is mounted, set `initialValue` to a different value.
 */
export function useJustChanged<T>(value: T, initialValue = value): boolean {
  const [settled, setSettled] = useState(initialValue);
  useEffect(() => {
    const timer = setTimeout(() => setSettled(value), doubleTapWindow);
    return () => clearTimeout(timer);
  }, [value]);
  return settled !== value;
}
