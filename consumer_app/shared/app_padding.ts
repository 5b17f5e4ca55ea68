import { DeviceType, deviceTypeOf } from './device_type';
import type { ScreenSize } from './device_type';

const isTablet = (screen: ScreenSize) => deviceTypeOf(screen) === DeviceType.tablet;

export const AppPadding = {
  pagePadding(screen: ScreenSize): number {
    if (screen.width < 350) return 16;
    return isTablet(screen) ? 48 : 24;
  },

  horizontalPagePadding(screen: ScreenSize, { tabletOnly = false } = {}): number {
    if (isTablet(screen)) return 48;
    return tabletOnly ? 0 : 24;
  },
};
