import { useEffect, useState } from 'react';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Animated } from 'react-native';

/**
 * Stands at the top of a page, and becomes higher where pages can be pulled beyond their top. Its words stay on the
 * screen, which those in a `GrowingHeader` would leave at both sides.
 */
export function StretchingHeader({
  offset,
  height,
  children,
}: {
  /** How far the page is scrolled. */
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
