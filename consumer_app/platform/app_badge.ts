// The rest of the library is about push messages, which come by another one.
import { setBadgeCountAsync } from 'expo-notifications/build/setBadgeCountAsync';
import { Platform } from 'react-native';

/** The number on the app's icon. */
export interface AppBadge {
  clear(): Promise<void>;
}

export const appBadge: AppBadge = {
  async clear() {
    // Android counts the messages that the customer has not looked at, and would throw all of them away.
    if (Platform.OS === 'ios') await setBadgeCountAsync(0);
  },
};
