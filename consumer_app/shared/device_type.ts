export interface ScreenSize {
  readonly width: number;
  readonly height: number;
}

export enum DeviceType {
  phone = 'DeviceType.phone',
  tablet = 'DeviceType.tablet',
}

const narrowestTablet = 711;
/** The smallest height of a tablet's screen. Phones in landscape can be as wide as a tablet, but are not as high. */
const lowestTablet = 500;

export const deviceTypeOf = ({ width, height }: ScreenSize): DeviceType =>
  width >= narrowestTablet && height >= lowestTablet ? DeviceType.tablet : DeviceType.phone;
