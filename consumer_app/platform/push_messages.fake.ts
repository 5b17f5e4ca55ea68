import { Listeners } from './listeners';
import type { PushData, PushMessages } from './push_messages';

interface PushMessagesFake extends PushMessages {
  permissionRequests: number;
  launchData: PushData | undefined;
  deviceToken: string | undefined;
  /** The customer opens a message while the app is in the background. */
  open(data: PushData): void;
  /** A message arrives while the app is in the foreground. */
  receive(data: PushData): void;
  reset(): void;
}

const opened = new Listeners<PushData>();
const foreground = new Listeners<PushData>();

export const pushMessages: PushMessagesFake = {
  permissionRequests: 0,
  launchData: undefined,
  deviceToken: undefined,
  async requestPermission() {
    pushMessages.permissionRequests += 1;
  },
  async launchMessage() {
    return pushMessages.launchData;
  },
  onOpened: (listener) => opened.add(listener),
  onForeground: (listener) => foreground.add(listener),
  async token() {
    return pushMessages.deviceToken;
  },
  open: (data) => opened.tell(data),
  receive: (data) => foreground.tell(data),
  reset() {
    pushMessages.permissionRequests = 0;
    pushMessages.launchData = undefined;
    pushMessages.deviceToken = undefined;
    opened.clear();
    foreground.clear();
  },
};
