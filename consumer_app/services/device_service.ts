import type { Orientation } from '../platform/screen';

export interface ScreenSize {
  readonly width: number;
  readonly height: number;
}

export enum DeviceType {
  phone = 'DeviceType.phone',
  tablet = 'DeviceType.tablet',
}

/** How many items a shelf shows at once; `small` is a little more than two. */
export enum DisplayType {
  single = 'DisplayType.single',
  small = 'DisplayType.small',
  three = 'DisplayType.three',
}

const narrowestTablet = 711;

export class DeviceService {
  private static readonly shared = new DeviceService();

  static instance(): DeviceService {
    return this.shared;
  }

  deviceType(screen: ScreenSize): DeviceType {
    return screen.width >= narrowestTablet ? DeviceType.tablet : DeviceType.phone;
  }

  coverHeight(screen: ScreenSize): number {
    return screen.width / 3.5;
  }

  getPreferredOrientations(deviceType?: DeviceType): Orientation[] {
    const portrait: Orientation[] = ['portraitUp', 'portraitDown'];
    if (deviceType !== DeviceType.tablet) return portrait;
    return [...portrait, 'landscapeLeft', 'landscapeRight'];
  }
}
