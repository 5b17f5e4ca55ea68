import { useCallback, useEffect, useRef, useState } from 'react';
import type { ReactNode } from 'react';
import { View, useWindowDimensions } from 'react-native';
import type { Animated, ViewInstance } from 'react-native';
import { afterFrame } from '../../shared/after_frame';
import { RevealContext } from './section_expansion_tile';

/** All that a phone shows below the picture, so that nothing there comes a few frames late. */
const firstSections = 6;

/** Makes a page's sections when they come near the screen. From then on they stay, with all that they hold. */
export function LazySections({
  offset,
  scrollTo,
  children,
}: {
  offset: Animated.Value;
  scrollTo: (offset: number) => void;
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

  const reveal = useCallback(
    (section: ViewInstance) =>
      section.measureInWindow((_x, y) => {
        const tooLow = y - screenHeight / 2;
        if (tooLow > 0) scrollTo(place.current.scrolled + tooLow);
      }),
    [screenHeight, scrollTo],
  );

  return (
    <RevealContext value={reveal}>
      <View
        onLayout={(event) => {
          const { y, height } = event.nativeEvent.layout;
          place.current.end = y + height;
          // A section that was closed brings the next ones near.
          afterFrame(makeNext);
        }}
      >
        {children.slice(0, made)}
      </View>
    </RevealContext>
  );
}
