import { nativeApplicationVersion, nativeBuildVersion } from 'expo-application';
import { modelId, modelName, osVersion, platformApiLevel } from 'expo-device';
import { Platform } from 'react-native';

export interface PackageInfo {
  version: string;
  buildNumber: string;
}

export interface Device {
  /** The model on Android, the machine identifier (such as "iPhone15,2") on iOS. */
  model: string;
  /** The SDK level on Android, the system's version on iOS. */
  system: string;
}

export interface DeviceInfo {
  packageInfo(): Promise<PackageInfo>;
  device(): Promise<Device>;
}

function required(value: string | number | null, name: string): string {
  if (value === null) throw new Error(`The device returned no ${name}`);
  return String(value);
}

export const deviceInfo: DeviceInfo = {
  async packageInfo() {
    return {
      version: required(nativeApplicationVersion, 'app version'),
      buildNumber: required(nativeBuildVersion, 'build number'),
    };
  },
  async device() {
    const isAndroid = Platform.OS === 'android';
    return {
      model: required(isAndroid ? modelName : modelId, 'model'),
      system: required(isAndroid ? platformApiLevel : osVersion, 'system'),
    };
  },
};
