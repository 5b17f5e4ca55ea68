export interface ScreenSize {
  readonly width: number;
  readonly height: number;
}

export enum DeviceType {
  phone = 'DeviceType.phone',
  tablet = 'DeviceType.tablet',
}

const narrowestTablet = 711;
/** The smallest height of a tablet. Excludes phones in landscape, which can be as wide as a tablet. */
const lowestTablet = 500;

export const deviceTypeOf = ({ width, height }: ScreenSize): DeviceType =>
  width >= narrowestTablet && height >= lowestTablet ? DeviceType.tablet : DeviceType.phone;
