import { Animated, Pressable, StyleSheet } from 'react-native';
import { argb } from '../../shared/app_colors';

/** Dims the page below and closes what stands above it. */
export const ModalBarrier = ({
  shown,
  onPress,
}: {
  shown: Animated.AnimatedInterpolation<number>;
  onPress: () => void;
}) => (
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

const styles = StyleSheet.create({ dimmed: { flex: 1, backgroundColor: argb(0x8a000000) } });
