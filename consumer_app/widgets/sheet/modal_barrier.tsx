import { Animated, Pressable, StyleSheet } from 'react-native';
import { argb } from '../../shared/app_colors';
import { useDoubleTapGuard } from '../navigation/double_tap_guard';

/** Dims the page below and closes what stands above it. */
export function ModalBarrier({
  shown,
  onPress,
}: {
  shown: Animated.AnimatedInterpolation<number> | number;
  onPress: () => void;
}) {
  // What opens late would be closed unread by whoever taps once more.
  useDoubleTapGuard();
  return (
    <Animated.View style={[StyleSheet.absoluteFill, { opacity: shown }]}>
      <Pressable
        aria-label="Dismiss"
        role="button"
        tabIndex={-1}
        onPress={() => onPress()}
        style={styles.dimmed}
      />
    </Animated.View>
  );
}

const styles = StyleSheet.create({ dimmed: { flex: 1, backgroundColor: argb(0x8a000000) } });
