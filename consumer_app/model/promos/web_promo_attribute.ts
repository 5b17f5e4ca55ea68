import { DeviceType, deviceTypeOf } from '../../shared/device_type';
import type { ScreenSize } from '../../shared/device_type';
import type { PromoReader } from './promo_values';

/** A setting of a promotion that can have different values for phones, tablets in portrait and tablets in landscape. */
export class WebPromoAttribute<T> {
  phone: T | undefined;
  tabletPortrait: T | undefined;
  tabletLandscape: T | undefined;

  constructor(private readonly read: PromoReader<T>) {}

  setAttribute(device: string, text: string): void {
    const isDevice =
      device === 'phone' || device === 'tabletPortrait' || device === 'tabletLandscape';
    if (isDevice) this[device] = this.read(text);
  }

  /**
   * Returns the value for this type of device. Tablets in landscape fall back to the value for portrait, and all
   * tablets to the one for phones.
   */
  getAttribute(screen: ScreenSize): T | undefined {
    const { phone, tabletLandscape, tabletPortrait } = this;
    if (deviceTypeOf(screen) === DeviceType.phone) return phone;
    const portraitValue = tabletPortrait ?? phone;
    return screen.width > screen.height ? (tabletLandscape ?? portraitValue) : portraitValue;
  }
}
