// Imports a single file: most of this library handles push messages, for which the app uses another library.
import { setBadgeCountAsync } from 'expo-notifications/build/setBadgeCountAsync';
import { Platform } from 'react-native';

/** The number on the app's icon. */
export interface AppBadge {
  clear(): Promise<void>;
}

export const appBadge: AppBadge = {
  async clear() {
    // On Android, clearing the badge would also dismiss all the app's notifications.
    if (Platform.OS === 'ios') await setBadgeCountAsync(0);
  },
};
