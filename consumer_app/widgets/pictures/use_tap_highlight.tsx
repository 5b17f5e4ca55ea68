import { useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { brandHighlight } from '../../shared/app_colors';
import { animateTo } from '../ui_library/motion/motion';

/** Returns a blue overlay for a picture, a card or a row, visible while that is pressed. */
export function useTapHighlight() {
  const [opacity] = useState(() => new Animated.Value(0));
  return {
    pressHandlers: {
      onPressIn: () => animateTo(opacity, 1, 150).start(),
      onPressOut: () => animateTo(opacity, 0, 250).start(),
    },
    overlay: <Animated.View style={[styles.overlay, { opacity }]} />,
  };
}

const styles = StyleSheet.create({
  overlay: {
    position: 'absolute',
    inset: 0,
    borderRadius: 3,
    backgroundColor: brandHighlight,
    pointerEvents: 'none',
  },
});
