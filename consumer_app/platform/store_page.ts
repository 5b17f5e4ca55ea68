import { applicationId } from 'expo-application';
import { operatingSystem } from './operating_system';
import { urlLauncher } from './url_launcher';

export interface StorePage {
  /** Opens this app's page in the platform's app store. Rejects if that fails. */
  open(iosId: string): Promise<void>;
}

/** Returns the web URL of this app's page in the app store. Phones open it in the app store, or else in the browser. */
function storeUrl(iosId: string) {
  if (operatingSystem.name === 'android') {
    const id = applicationId && encodeURIComponent(applicationId);
    return id && `https://play.google.com/store/apps/details?id=${id}`;
  }
  return iosId && `https://apps.apple.com/app/id${encodeURIComponent(iosId)}`;
}

export const storePage: StorePage = {
  async open(iosId) {
    const url = storeUrl(iosId);
    if (!url || !(await urlLauncher.open(url)))
      throw new Error('The store page could not be opened');
  },
};
