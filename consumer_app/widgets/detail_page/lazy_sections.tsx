import { useCallback, useEffect, useRef, useState } from 'react';
import type { ReactNode } from 'react';
import { View, useWindowDimensions } from 'react-native';
import type { Animated } from 'react-native';
import { afterFrame } from '../../shared/after_frame';

/** All that a phone shows below the picture, so that nothing there comes a few frames late. */
const firstSections = 6;

/** Makes a page's sections when they come near the screen. From then on they stay, with all that they hold. */
export function LazySections({
  offset,
  children,
}: {
  offset: Animated.Value;
  children: readonly ReactNode[];
}) {
  const screenHeight = useWindowDimensions().height;
  const [made, setMade] = useState(firstSections);
  const place = useRef({ scrolled: 0, end: 0 });
  const total = children.length;

  const makeNext = useCallback(() => {
    const { scrolled, end } = place.current;
    const isNear = end - scrolled < 2 * screenHeight;
    if (isNear) setMade((count) => (count < total ? count + 1 : count));
  }, [screenHeight, total]);

  useEffect(() => afterFrame(makeNext), [made, makeNext]);
  useEffect(() => {
    const id = offset.addListener(({ value }) => {
      place.current.scrolled = value;
      makeNext();
    });
    return () => offset.removeListener(id);
  }, [offset, makeNext]);

  return (
    <View
      onLayout={(event) => {
        const { y, height } = event.nativeEvent.layout;
        place.current.end = y + height;
      }}
    >
      {children.slice(0, made)}
    </View>
  );
}
