import { Linking } from 'react-native';

export interface SystemSettings {
  /** Opens the app's page in the device's settings, with its permissions. Returns false if there is no such page. */
  open(): Promise<boolean>;
}

export const systemSettings: SystemSettings = {
  async open() {
    try {
      await Linking.openSettings();
      return true;
    } catch {
      return false;
    }
  },
};
