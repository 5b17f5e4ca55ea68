export interface ScreenSize {
  readonly width: number;
  readonly height: number;
}

export enum DeviceType {
  phone = 'DeviceType.phone',
  tablet = 'DeviceType.tablet',
}

const minTabletWidth = 711;
// Phones in landscape can be as wide as a tablet, but are not as high.
const minTabletHeight = 500;

export const deviceTypeOf = ({ width, height }: ScreenSize): DeviceType =>
  width >= minTabletWidth && height >= minTabletHeight ? DeviceType.tablet : DeviceType.phone;
