import { Dimensions } from 'react-native';
import type { Screen } from './screen';

export const screen: Screen = {
  size() {
    const { width, height } = Dimensions.get('window');
    return { width, height };
  },
  // Browsers only lock the orientation of pages in full screen.
  async setOrientations() {},
  allowAllOrientations: () => () => {},
};
