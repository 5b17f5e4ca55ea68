import { deviceInfo } from '../../platform/device_info';
import { operatingSystem } from '../../platform/operating_system';

/** Phones send nothing at all when a header holds other signs, such as the "™" of a model's name. */
const asHeader = (text: string) => text.replace(/[^ -~]/g, '');

/** Tells the back end which version of the app asks, and on what. Nothing where the device does not say. */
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
    console.log('The device cannot be described to the back end', error);
    return {};
  }
}
