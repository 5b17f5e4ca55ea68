import { AppPadding } from '../shared/app_padding';
import { DeviceService, DisplayType } from './device_service';
import { DeviceType } from '../shared/device_type';
import { LayoutService } from './layout_service';

const phone = { width: 390, height: 844 };
const tablet = { width: 1024, height: 1366 };
const { single, small, three } = DisplayType;
const layout = LayoutService.instance();

test.each([
  [710.9, 1000, DeviceType.phone, 2],
  [711, 1000, DeviceType.tablet, 4],
  // A large phone in landscape is almost as wide as a small tablet.
  [956, 440, DeviceType.phone, 2],
  [960, 528, DeviceType.tablet, 4],
])(
  'detects the device type of a screen %d wide and %d high',
  (width, height, type, orientations) => {
    const device = DeviceService.instance();
    expect(device.deviceType({ width, height })).toBe(type);
    expect(device.getPreferredOrientations(type)).toHaveLength(orientations);
  },
);

test.each([
  [phone, single, 0, 358 / 390],
  [phone, small, 0, 358 / 390],
  [phone, three, 0, 358 / 390],
  [tablet, single, 0, 992 / 1024],
  [tablet, small, 1, 431.304 / 1024],
  [tablet, three, 1, 330.667 / 1024],
])(
  'sizes the items of a shelf on %j for the display type %s',
  (screen, displayType, initialItem, fraction) => {
    expect(layout.initialItemIndex(screen, displayType)).toBe(initialItem);
    expect(layout.itemFraction(screen, displayType)).toBeCloseTo(fraction, 5);
  },
);

test.each([
  [phone, 350, {}, 350],
  [phone, 256, {}, 295.4],
  [tablet, 350, {}, 614.7],
  [tablet, 350, { aspectRatio: 0.5 }, 683],
])('sizes a header on %j with a minimum of %d', (screen, minimum, options, height) =>
  expect(layout.headerHeight(screen, minimum, options)).toBeCloseTo(height),
);

test.each([
  [phone, {}, 192.375],
  [tablet, {}, 197],
  [phone, { phoneDisplayType: small }, 76],
  [tablet, { phoneDisplayType: small }, 76],
])('sizes the cover picture of a card on %j with the options %j', (screen, options, height) =>
  expect(layout.coverHeight(screen, options)).toBeCloseTo(height),
);

test.each([
  [{ width: 349, height: 1200 }, 16, 24, 0],
  [{ width: 350, height: 600 }, 24, 24, 0],
  [tablet, 48, 48, 48],
])('returns the page margins on %j', (screen, page, horizontal, tabletOnly) => {
  expect([
    AppPadding.pagePadding(screen),
    AppPadding.horizontalPagePadding(screen),
    AppPadding.horizontalPagePadding(screen, { tabletOnly: true }),
  ]).toEqual([page, horizontal, tabletOnly]);
});
