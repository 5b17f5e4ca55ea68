import { useState } from 'react';
import { Animated, Pressable, StyleSheet } from 'react-native';
import { argb } from '../../shared/app_colors';

/** The second tap of a double tap still belongs to the button that opened the view above the page. */
const doubleTapTime = 300;

/** Dims the page below and closes what stands above it. */
export function ModalBarrier({
  shown,
  onPress,
}: {
  shown: Animated.AnimatedInterpolation<number> | number;
  onPress: () => void;
}) {
  const [openedAt] = useState(() => Date.now());
  return (
    <Animated.View style={[StyleSheet.absoluteFill, { opacity: shown }]}>
      <Pressable
        aria-label="Dismiss"
        role="button"
        tabIndex={-1}
        onPress={() => {
          if (Date.now() - openedAt > doubleTapTime) onPress();
        }}
        style={styles.dimmed}
      />
    </Animated.View>
  );
}

const styles = StyleSheet.create({ dimmed: { flex: 1, backgroundColor: argb(0x8a000000) } });
