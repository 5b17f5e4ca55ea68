import { deviceInfo } from '../platform/device_info';
import { operatingSystem } from '../platform/operating_system';

/** Describes the device in one line, for the emails in which customers report a bug. */
export class PlatformService {
  /** `undefined` until the device has returned its details. */
  deviceDescription: string | undefined;

  constructor() {
    void this.fetchDeviceInfo();
  }

  private async fetchDeviceInfo(): Promise<void> {
    try {
      const { version, buildNumber } = await deviceInfo.packageInfo();
      const { model, system } = await deviceInfo.device();
      const platform = operatingSystem.name === 'ios' ? 'IOS' : 'ANDROID';
      this.deviceDescription = `${platform}_${version}_${buildNumber} ${model}_${system}`;
    } catch (error) {
      console.log('The description of the device could not be loaded', error);
    }
  }
}
