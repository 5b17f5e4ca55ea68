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

/** The data map of a message. */
export type PushData = Record<string, unknown>;

export interface PushMessage {
  readonly id: string | undefined;
  readonly data: PushData;
}

export interface PushMessages {
  requestPermission(): Promise<void>;
  /** The message that started the app, if one did. */
  launchMessage(): Promise<PushMessage | undefined>;
  onOpened(listener: (message: PushMessage) => void): () => void;
  /** What nobody hears is kept for whoever listens next. Some of them come twice. */
  onForeground(listener: (message: PushMessage) => void): () => void;
  token(): Promise<string | undefined>;
  /** A phone has no token before the push service has answered, and gets another one now and then. */
  onNewToken(listener: () => void): () => void;
  /** Somebody has signed out: this device gets no more messages for them, and shows none. */
  forgetCustomer(): Promise<void>;
  /** At the start: there may have been no connection when somebody signed out. */
  finishForgetting(): Promise<void>;
}

const messageOf = ({ messageId, data }: RemoteMessage): PushMessage => ({
  id: messageId,
  data: data ?? {},
});

/** While the device keeps the token of a former customer, their messages come. The app can end before it has gone. */
const key = 'hasFormerPushToken';
let hasFormerToken: boolean | undefined;
let deletion: Promise<void> | undefined;

async function deleteFormerToken(): Promise<void> {
  const hadOneBefore = await preferences.readFlag(key);
  hasFormerToken ??= hadOneBefore ?? false;
  if (!hasFormerToken) return;
  deletion ??= deleteToken(getMessaging())
    .then(() => {
      hasFormerToken = false;
      return preferences.delete(key);
    })
    .finally(() => void (deletion = undefined));
  await deletion;
}

export const pushMessages: PushMessages = {
  async requestPermission() {
    // The push library asks on iOS only.
    if (Platform.OS === 'android') {
      await PermissionsAndroid.request('android.permission.POST_NOTIFICATIONS');
    } else {
      await requestPermission(getMessaging());
    }
  },
  async launchMessage() {
    // Android's code can run before there is a window. The library would then know of no message, and does not wait.
    if (Platform.OS === 'android') await Linking.getInitialURL();
    const message = await getInitialNotification(getMessaging());
    return message ? messageOf(message) : undefined;
  },
  onOpened: (listener) =>
    onNotificationOpenedApp(getMessaging(), (message) => listener(messageOf(message))),
  onForeground: (listener) => onMessage(getMessaging(), (message) => listener(messageOf(message))),
  async token() {
    try {
      await deleteFormerToken();
      return (await getToken(getMessaging())) || undefined;
    } catch {
      // Phones without the push service, or offline at their first start, have no token.
      return undefined;
    }
  },
  onNewToken: (listener) => onTokenRefresh(getMessaging(), () => listener()),
  async forgetCustomer() {
    hasFormerToken = true;
    await Promise.all([
      preferences.writeFlag(key, true),
      dismissAllNotificationsAsync(),
      pushMessages.finishForgetting(),
    ]);
  },
  // Without a connection it goes at the next start, or before the next customer gets theirs.
  finishForgetting: () => deleteFormerToken().catch(() => {}),
};
