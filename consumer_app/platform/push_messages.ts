import { dismissAllNotificationsAsync } from 'expo-notifications/build/dismissAllNotificationsAsync';
import {
  deleteToken,
  getInitialNotification,
  getMessaging,
  getToken,
  onMessage,
  onNotificationOpenedApp,
  onTokenRefresh,
  requestPermission,
} from '@react-native-firebase/messaging';
import type { RemoteMessage } from '@react-native-firebase/messaging';
import { Linking, PermissionsAndroid, Platform } from 'react-native';
import { preferences } from './preferences';

/** The `data` of a push message: keys and values set by the sender. */
export type PushData = Record<string, unknown>;

export interface PushMessage {
  readonly id: string | undefined;
  readonly data: PushData;
}

export interface PushMessages {
  requestPermission(): Promise<void>;
  /** Returns the message whose notification launched the app, if any. */
  launchMessage(): Promise<PushMessage | undefined>;
  onOpened(listener: (message: PushMessage) => void): () => void;
  /**
   * Calls the listener for messages that arrive while the app is in the foreground. Until a listener is added, the
   * messages are buffered. Some messages arrive twice.
   */
  onForeground(listener: (message: PushMessage) => void): () => void;
  token(): Promise<string | undefined>;
  /** Calls the listener when the push service sends the phone's token. This can be the same token as before. */
  onNewToken(listener: () => void): () => void;
  /** Call at sign-out. Dismisses the customer's notifications, and prevents new ones on this device. */
  forgetCustomer(): Promise<void>;
  /**
   * Call at launch. Deletes the previous customer's push token if that failed at sign-out, such as on an offline
   * device.
   */
  completeSignOut(): Promise<void>;
}

const messageOf = ({ messageId, data }: RemoteMessage): PushMessage => ({
  id: messageId,
  data: data ?? {},
});

/**
 * The preference that is true while the device still has the previous customer's push token, and so receives their
 * messages. Stored, since the app can be closed before the token is deleted.
 */
const previousTokenKey = 'hasFormerPushToken';
let hasPreviousToken: boolean | undefined;
let deletion: Promise<void> | undefined;

async function deletePreviousToken(): Promise<void> {
  const storedFlag = await preferences.readFlag(previousTokenKey);
  hasPreviousToken ??= storedFlag ?? false;
  if (!hasPreviousToken) return;
  deletion ??= deleteToken(getMessaging())
    .then(() => {
      hasPreviousToken = false;
      return preferences.delete(previousTokenKey);
    })
    .finally(() => void (deletion = undefined));
  await deletion;
}

export const pushMessages: PushMessages = {
  async requestPermission() {
    // On Android, request the permission for notifications without the push library: the library only prompts on iOS.
    if (Platform.OS === 'android') {
      await PermissionsAndroid.request('android.permission.POST_NOTIFICATIONS');
    } else {
      await requestPermission(getMessaging());
    }
  },
  async launchMessage() {
    // On Android, JavaScript can run before the window exists. The library would then find no message, so wait for the
    // window: `getInitialURL` resolves once there is one.
    if (Platform.OS === 'android') await Linking.getInitialURL();
    const message = await getInitialNotification(getMessaging());
    return message ? messageOf(message) : undefined;
  },
  onOpened: (listener) =>
    onNotificationOpenedApp(getMessaging(), (message) => listener(messageOf(message))),
  onForeground: (listener) => onMessage(getMessaging(), (message) => listener(messageOf(message))),
  async token() {
    try {
      await deletePreviousToken();
      return (await getToken(getMessaging())) || undefined;
    } catch {
      // The phone lacks the push service, or is offline while it needs a new token: at the app's first launch, or after
      // a sign-out.
      return undefined;
    }
  },
  onNewToken: (listener) => onTokenRefresh(getMessaging(), () => listener()),
  async forgetCustomer() {
    hasPreviousToken = true;
    await Promise.all([
      preferences.writeFlag(previousTokenKey, true),
      dismissAllNotificationsAsync(),
      pushMessages.completeSignOut(),
    ]);
  },
  // Ignore a failure, such as a missing connection: `pushMessages.token()` tries again before it returns a token for
  // the next customer.
  completeSignOut: () => deletePreviousToken().catch(() => {}),
};
