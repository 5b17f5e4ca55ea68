import { applicationId } from 'expo-application';
import { operatingSystem } from './operating_system';
import { urlLauncher } from './url_launcher';

export interface StoreIds {
  /** This app's own unless given. */
  androidId?: string;
  iosId?: string;
}

export interface StorePage {
  /** Opens the app's page in the platform's store; rejects when there is none to open. */
  open(ids: StoreIds): Promise<void>;
}

/** The stores' apps take over their web addresses; without them the browser shows the page. */
function storeAddress({ androidId = applicationId ?? undefined, iosId }: StoreIds) {
  if (operatingSystem.name === 'android') {
    return (
      androidId && `https://play.google.com/store/apps/details?id=${encodeURIComponent(androidId)}`
    );
  }
  return iosId && `https://apps.apple.com/app/id${encodeURIComponent(iosId)}`;
}

export const storePage: StorePage = {
  async open(ids) {
    const address = storeAddress(ids);
    if (!address || !(await urlLauncher.open(address))) throw new Error('No store page to open');
  },
};
