import type { Orientation } from '../platform/screen';
import { DeviceType, deviceTypeOf } from '../shared/device_type';
import type { ScreenSize } from '../shared/device_type';

/**
 * How many items of a shelf are visible at once on tablets: one (`single`), a little more than two (`small`), or
 * `three`. Phones always show one.
 */
export enum DisplayType {
  single = 'DisplayType.single',
  small = 'DisplayType.small',
  three = 'DisplayType.three',
}

export class DeviceService {
  private static readonly shared = new DeviceService();

  static instance(): DeviceService {
    return this.shared;
  }

  deviceType(screen: ScreenSize): DeviceType {
    return deviceTypeOf(screen);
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
