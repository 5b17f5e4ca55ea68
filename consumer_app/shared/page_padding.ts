import { useWindowDimensions } from 'react-native';
import { AppPadding } from './app_padding';

/** How far the content of a page stays away from both sides of the screen. */
export const useHorizontalPagePadding = (): number =>
  AppPadding.horizontalPagePadding(useWindowDimensions());
