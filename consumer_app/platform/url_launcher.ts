import { Linking } from 'react-native';

export interface UrlLauncher {
  canOpen(address: string): Promise<boolean>;
  /** Returns false if no app has opened the URL. */
  open(address: string): Promise<boolean>;
}

export const urlLauncher: UrlLauncher = {
  async canOpen(address) {
    try {
      return await Linking.canOpenURL(address);
    } catch {
      return false;
    }
  },
  async open(address) {
    try {
      await Linking.openURL(address);
      return true;
    } catch {
      return false;
    }
  },
};
