import { useWindowDimensions } from 'react-native';
import { AppPadding } from './app_padding';

export const useHorizontalPagePadding = (): number =>
  AppPadding.horizontalPagePadding(useWindowDimensions());
