// The rest of the library is about push messages, which come by another one.
import { setBadgeCountAsync } from 'expo-notifications/build/setBadgeCountAsync';

/** The number on the app's icon. */
export interface AppBadge {
  /** Android counts the messages in its own list there, so that they go with the number. */
  clear(): Promise<void>;
}

export const appBadge: AppBadge = {
  async clear() {
    await setBadgeCountAsync(0);
  },
};
