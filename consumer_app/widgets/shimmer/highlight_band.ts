import type { ViewStyle } from 'react-native';
import { argb, placeholderGrey } from '../../shared/app_colors';

export const period = 1500;

const shine = argb(0xfff5f5f5);

/** A gradient as wide as the screen, with the light in the middle. */
export const band: ViewStyle = {
  position: 'absolute',
  top: 0,
  bottom: 0,
  left: 0,
  backgroundImage: `linear-gradient(90deg, ${placeholderGrey} 35%, ${shine} 50%, ${placeholderGrey} 65%)`,
  pointerEvents: 'none',
};
