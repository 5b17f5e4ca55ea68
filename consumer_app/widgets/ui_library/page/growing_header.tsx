import type { ReactNode } from 'react';
import { Animated, StyleSheet } from 'react-native';

/**
 * The header of a page. If the customer can pull the page beyond its top, as on iOS, the header grows to fill the gap.
 */
export function GrowingHeader({
  offset,
  height,
  children,
}: {
  /** The scroll position of the page. */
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
