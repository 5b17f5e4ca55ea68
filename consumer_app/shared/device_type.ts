export interface ScreenSize {
  readonly width: number;
  readonly height: number;
}

export enum DeviceType {
  phone = 'DeviceType.phone',
  tablet = 'DeviceType.tablet',
}

const narrowestTablet = 711;

export const deviceTypeOf = (screen: ScreenSize): DeviceType =>
  screen.width >= narrowestTablet ? DeviceType.tablet : DeviceType.phone;
