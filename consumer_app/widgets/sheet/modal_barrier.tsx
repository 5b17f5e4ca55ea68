import { Animated, Pressable, StyleSheet } from 'react-native';
import { argb } from '../../shared/app_colors';
import { useDoubleTapGuard } from '../navigation/double_tap_guard';

/** Dims the page below a sheet or dialog. A tap on the dimmed area calls `onPress`, to close the sheet or dialog. */
export function ModalBarrier({
  opacity,
  onPress,
}: {
  opacity: Animated.AnimatedInterpolation<number> | number;
  onPress: () => void;
}) {
  // A sheet can open between the two taps of a double tap. Ignore the second tap then, because it would close the sheet
  // before the customer can read it.
  useDoubleTapGuard();
  return (
    <Animated.View style={[StyleSheet.absoluteFill, { opacity }]}>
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
