import {
  getInitialNotification,
  getMessaging,
  getToken,
  onMessage,
  onNotificationOpenedApp,
  requestPermission,
} from '@react-native-firebase/messaging';
import type { RemoteMessage } from '@react-native-firebase/messaging';
import { PermissionsAndroid, Platform } from 'react-native';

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
  onForeground(listener: (data: PushData) => void): () => void;
  token(): Promise<string | undefined>;
}

const messageOf = ({ messageId, data }: RemoteMessage): PushMessage => ({
  id: messageId,
  data: data ?? {},
});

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
    const message = await getInitialNotification(getMessaging());
    return message ? messageOf(message) : undefined;
  },
  onOpened: (listener) =>
    onNotificationOpenedApp(getMessaging(), (message) => listener(messageOf(message))),
  onForeground: (listener) => onMessage(getMessaging(), (message) => listener(message.data ?? {})),
  async token() {
    try {
      return (await getToken(getMessaging())) || undefined;
    } catch {
      // Phones without the push service, or offline at their first start, have no token.
      return undefined;
    }
  },
};
