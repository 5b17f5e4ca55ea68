import { useEffect, useRef, useState } from 'react';
import type { Animated } from 'react-native';

/** True while the page is scrolled past the distance. Renders only when that changes, not on every scroll event. */
export function useIsScrolledPast(offset: Animated.Value, distance: () => number): boolean {
  const [isPast, setIsPast] = useState(false);
  const latestDistance = useRef(distance);
  useEffect(() => {
    latestDistance.current = distance;
  });
  useEffect(() => {
    const id = offset.addListener(({ value }) => setIsPast(value > latestDistance.current()));
    return () => offset.removeListener(id);
  }, [offset]);
  return isPast;
}
