import { Linking } from 'react-native';

export interface SystemSettings {
  /** Opens what the device lets the app do. False where there is no such page. */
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
