import { useEffect, useRef, useState } from 'react';
import type { Animated } from 'react-native';

/** Renders the view again only when the page passes the distance, not for every step of its scrolling. */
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
