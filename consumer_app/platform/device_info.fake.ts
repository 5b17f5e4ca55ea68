import type { Device, DeviceInfo, PackageInfo } from './device_info';

interface DeviceInfoFake extends DeviceInfo {
  app: PackageInfo;
  phone: Device;
  /** Set to make `packageInfo` and `device` fail with this error. */
  failure: Error | undefined;
  reset(): void;
}

const app: PackageInfo = { version: '3.4.1', buildNumber: '512' };
const phone: Device = { model: 'Pixel 6', system: '33' };

export const deviceInfo: DeviceInfoFake = {
  app,
  phone,
  failure: undefined,
  async packageInfo() {
    if (deviceInfo.failure) throw deviceInfo.failure;
    return deviceInfo.app;
  },
  async device() {
    if (deviceInfo.failure) throw deviceInfo.failure;
    return deviceInfo.phone;
  },
  reset() {
    deviceInfo.app = app;
    deviceInfo.phone = phone;
    deviceInfo.failure = undefined;
  },
};
