import { DeviceService, DisplayType } from './device_service';
import { DeviceType } from '../shared/device_type';
import type { ScreenSize } from '../shared/device_type';

const shelfMargins = 32;
const fullWidthImageMargins = 48;

const itemsInView: Record<DisplayType, number> = {
  [DisplayType.single]: 1,
  [DisplayType.small]: 2.3,
  [DisplayType.three]: 3,
};

export class LayoutService {
  private static readonly shared = new LayoutService();

  static instance(): LayoutService {
    return this.shared;
  }

  initialItemIndex(screen: ScreenSize, displayType: DisplayType): number {
    return this.shelfDisplayType(screen, displayType) === DisplayType.single ? 0 : 1;
  }

  /** Returns the width of one item of a shelf, as a fraction of the screen's width. */
  itemFraction(screen: ScreenSize, displayType: DisplayType): number {
    const items = itemsInView[this.shelfDisplayType(screen, displayType)];
    return (screen.width - shelfMargins) / items / screen.width;
  }

  /** `aspectRatio` is the header's height as a fraction of the screen's height. */
  headerHeight(
    screen: ScreenSize,
    minimumHeight: number,
    { aspectRatio = this.isPhone(screen) ? 0.35 : 0.45 }: { aspectRatio?: number } = {},
  ): number {
    return Math.max(minimumHeight, screen.height * aspectRatio);
  }

  heightFromFullWidthImageWithAspectRatio(screen: ScreenSize, aspectRatio: number): number {
    return (screen.width - fullWidthImageMargins) / aspectRatio;
  }

  coverHeight(screen: ScreenSize, { phoneDisplayType = DisplayType.single } = {}): number {
    if (phoneDisplayType === DisplayType.small) return 76;
    if (!this.isPhone(screen)) return 197;
    return this.heightFromFullWidthImageWithAspectRatio(screen, 16 / 9);
  }

  private shelfDisplayType(screen: ScreenSize, displayType: DisplayType): DisplayType {
    return this.isPhone(screen) ? DisplayType.single : displayType;
  }

  private isPhone(screen: ScreenSize): boolean {
    return DeviceService.instance().deviceType(screen) === DeviceType.phone;
  }
}
