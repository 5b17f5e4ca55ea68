import { useEffect, useState } from 'react';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Animated } from 'react-native';

/**
 * The header of a page. Becomes higher when the customer pulls the page down beyond its top. Doesn't enlarge its
 * content as `GrowingHeader` does, since text could then move off the screen.
 */
export function StretchingHeader({
  offset,
  height,
  children,
}: {
  /** The page's scroll offset. */
  offset: Animated.Value;
  height: number;
  children: ReactNode;
}) {
  const [beyondTop, setBeyondTop] = useState(0);
  useEffect(() => {
    const id = offset.addListener(({ value }) => setBeyondTop(Math.min(0, value)));
    return () => offset.removeListener(id);
  }, [offset]);
  return (
    <View style={[styles.header, { height: height - beyondTop, marginTop: beyondTop }]}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ header: { overflow: 'hidden' } });
