import Constants from 'expo-constants';
import type { DeviceInfo } from './device_info';

export const deviceInfo: DeviceInfo = {
  async packageInfo() {
    return { version: Constants.expoConfig?.version ?? '0', buildNumber: '0' };
  },
  async device() {
    const version = /(?:Chrome|Firefox|Version)\/(\d+)/.exec(navigator.userAgent);
    return { model: 'Browser', system: version?.[1] ?? '0' };
  },
};
