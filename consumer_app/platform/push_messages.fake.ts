import { Listeners } from '../shared/listeners';
import type { PushData, PushMessage, PushMessages } from './push_messages';

interface PushMessagesFake extends PushMessages {
  permissionRequests: number;
  /** What started the app, and does so again from the list of recent apps. */
  launch: PushMessage | undefined;
  deviceToken: string | undefined;
  /** The customer opens a message while the app is in the background. The next start finds it, too. */
  open(data: PushData): void;
  /** A message arrives while the app is in the foreground. */
  receive(data: PushData): void;
  reset(): void;
}

let sent = 0;
const opened = new Listeners<PushMessage>();
const foreground = new Listeners<PushData>();

export const pushMessages: PushMessagesFake = {
  permissionRequests: 0,
  launch: undefined,
  deviceToken: undefined,
  async requestPermission() {
    pushMessages.permissionRequests += 1;
  },
  async launchMessage() {
    return pushMessages.launch;
  },
  onOpened: (listener) => opened.add(listener),
  onForeground: (listener) => foreground.add(listener),
  async token() {
    return pushMessages.deviceToken;
  },
  open(data) {
    pushMessages.launch = { id: String(++sent), data };
    opened.tell(pushMessages.launch);
  },
  receive: (data) => foreground.tell(data),
  reset() {
    pushMessages.permissionRequests = 0;
    pushMessages.launch = undefined;
    pushMessages.deviceToken = undefined;
    opened.clear();
    foreground.clear();
  },
};
