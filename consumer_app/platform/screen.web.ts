import { Dimensions } from 'react-native';
import type { Screen } from './screen';

export const screen: Screen = {
  size() {
    const { width, height } = Dimensions.get('window');
    return { width, height };
  },
  // Browsers turn a page only while it fills the screen.
  async setOrientations() {},
  turnFreely: () => () => {},
};
