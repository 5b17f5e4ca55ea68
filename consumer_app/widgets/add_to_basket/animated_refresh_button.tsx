import { useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { strings } from '../../services/string_service';
import { successGreen } from '../../shared/app_colors';
import { AssetPicture } from '../icons/asset_picture';
import { linearEasing, animateTo } from '../ui_library/motion/motion';
import { PressableSurface } from '../ui_library/buttons/pressable_surface';

const height = 30;

/** A button for swapping a wine in the next case. `name` is the wine's name, a part of the label for screen readers. */
export function AnimatedRefreshButton({ name = '', onTap }: { name?: string; onTap: () => void }) {
  const [rotation] = useState(() => new Animated.Value(0));
  const press = () => {
    rotation.setValue(0);
    animateTo(rotation, 1, 1000, linearEasing).start();
    onTap();
  };
  const rotate = rotation.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '360deg'] });
  return (
    <PressableSurface
      role="button"
      aria-label={`${strings.cards.refresh} ${name}`}
      onPress={press}
      slop={(44 - height) / 2}
      style={styles.button}
    >
      <Animated.View style={{ transform: [{ rotate }] }}>
        <AssetPicture name="refresh" height={18} color="white" />
      </Animated.View>
    </PressableSurface>
  );
}

const styles = StyleSheet.create({
  button: {
    height,
    aspectRatio: 1.6,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 3,
    backgroundColor: successGreen,
  },
});
