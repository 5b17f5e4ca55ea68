import { deviceInfo } from '../../platform/device_info';
import { operatingSystem } from '../../platform/operating_system';

/** Removes characters such as the "™" in a phone's model. Android fails to send a request if a header contains one. */
const asHeader = (text: string) => text.replace(/[^ -~]/g, '');

/** Returns headers with the version of the app and the model of the device, or no headers if reading these fails. */
export async function deviceHeaders(): Promise<Record<string, string>> {
  try {
    const [{ version, buildNumber }, { model, system }] = await Promise.all([
      deviceInfo.packageInfo(),
      deviceInfo.device(),
    ]);
    const platform = operatingSystem.name === 'ios' ? 'IPHONE' : 'ANDROID';
    const build = asHeader(`${version}_${buildNumber} ${model}_${system}`);
    return { version: `${platform}_${build}`, 'User-Agent': `${platform}/${build}` };
  } catch (error) {
    console.log('The request headers that describe the device could not be created', error);
    return {};
  }
}
