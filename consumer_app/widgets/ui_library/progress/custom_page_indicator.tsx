import { Animated, StyleSheet, View } from 'react-native';
import { brandBlue } from '../../../shared/app_colors';

export const dotSize = 11;
const step = dotSize + 8;
const jumpHeight = 15;
const stops = [0, 0.25, 0.5, 0.75];

interface PageController {
  /** The index of the current page. A fraction while the customer swipes from one page to the next. */
  readonly page: Animated.Value;
}

/**
 * Shows a dot for each page. The filled dot marks the current page, and jumps to the next dot while the customer
 * swipes.
 */
export function CustomPageIndicator({
  controller,
  count,
}: {
  controller: PageController;
  count: number;
}) {
  if (count < 1) return null;
  const last = count - 1;
  const positions = [...Array(last).keys()].flatMap((page) => stops.map((stop) => page + stop));
  const jumpY = controller.page.interpolate({
    inputRange: [...positions, last, last + 1],
    outputRange: [
      ...positions.map((position) => -jumpHeight * Math.sin((position % 1) * Math.PI)),
      0,
      0,
    ],
    extrapolate: 'clamp',
  });
  const slideX = controller.page.interpolate({
    inputRange: [0, Math.max(1, last)],
    outputRange: [0, last * step],
    extrapolate: 'clamp',
  });
  return (
    <View aria-hidden style={styles.row}>
      {[...Array(count).keys()].map((page) => (
        <View key={page} style={[styles.dot, styles.other]} />
      ))}
      <Animated.View
        style={[
          styles.dot,
          styles.current,
          { transform: [{ translateX: slideX }, { translateY: jumpY }] },
        ]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: step - dotSize },
  dot: { width: dotSize, height: dotSize, borderRadius: 16 },
  other: { borderWidth: 1, borderColor: brandBlue },
  current: { position: 'absolute', left: 0, backgroundColor: brandBlue },
});
