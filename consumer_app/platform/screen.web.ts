import { Dimensions } from 'react-native';
import type { Screen } from './screen';

export const screen: Screen = {
  size() {
    const { width, height } = Dimensions.get('window');
    return { width, height };
  },
  // Does nothing: browsers can lock the orientation only for pages in full screen.
  async setOrientations() {},
  allowAllOrientations: () => () => {},
};
