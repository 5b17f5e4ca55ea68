import type { ReactNode } from 'react';
import { Animated, StyleSheet } from 'react-native';

/** What stands at the top of a page. Where pages can be pulled beyond their top, it grows into the gap. */
export function GrowingHeader({
  offset,
  height,
  children,
}: {
  /** How far the page is scrolled. */
  offset: Animated.Value;
  height: number;
  children: ReactNode;
}) {
  const scale = offset.interpolate({
    inputRange: [-height, 0],
    outputRange: [2, 1],
    extrapolateRight: 'clamp',
  });
  return (
    <Animated.View style={[styles.header, { height, transform: [{ scale }] }]}>
      {children}
    </Animated.View>
  );
}

const styles = StyleSheet.create({ header: { overflow: 'hidden', transformOrigin: 'bottom' } });
