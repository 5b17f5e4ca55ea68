import { Listeners } from '../shared/listeners';
import type { PushData, PushMessage, PushMessages } from './push_messages';

interface PushMessagesFake extends PushMessages {
  permissionRequests: number;
  /**
   * The message that launched the app. Android returns it again if the app is reopened from the list of recent apps.
   */
  launch: PushMessage | undefined;
  deviceToken: string | undefined;
  /** Simulates that the push service sends the app a token. This can be the same token as before, as on phones. */
  renewToken(token: string): void;
  /** The number of notifications that the device shows outside the app. */
  shown: number;
  /**
   * Simulates that the customer opens a notification while the app is in the background. Afterwards, `launchMessage`
   * returns its message, too.
   */
  open(data: PushData): void;
  /** Simulates a message that arrives while the app is in the foreground. */
  receive(data: PushData, id?: string): void;
  reset(): void;
}

/** Buffers messages while there is no listener, as the push library does. The next listener receives them. */
class KeptMessages {
  private readonly listeners = new Listeners<PushMessage>();
  private unheard: PushMessage[] = [];
  private count = 0;

  readonly add = (listener: (message: PushMessage) => void) => {
    const remove = this.listeners.add(listener);
    this.count += 1;
    for (const message of this.unheard.splice(0)) this.listeners.notify(message);
    return () => {
      remove();
      this.count -= 1;
    };
  };

  tell(message: PushMessage): void {
    if (this.count > 0) this.listeners.notify(message);
    else this.unheard.push(message);
  }

  clear(): void {
    this.listeners.clear();
    this.unheard = [];
    this.count = 0;
  }
}

let sent = 0;
const tokenListeners = new Listeners<void>();
const opened = new KeptMessages();
const foreground = new KeptMessages();

export const pushMessages: PushMessagesFake = {
  permissionRequests: 0,
  launch: undefined,
  deviceToken: undefined,
  shown: 0,
  async requestPermission() {
    pushMessages.permissionRequests += 1;
  },
  async launchMessage() {
    return pushMessages.launch;
  },
  onOpened: opened.add,
  onForeground: foreground.add,
  async token() {
    return pushMessages.deviceToken;
  },
  onNewToken: tokenListeners.add,
  renewToken(token) {
    pushMessages.deviceToken = token;
    tokenListeners.notify();
  },
  async forgetCustomer() {
    pushMessages.shown = 0;
    pushMessages.deviceToken &&= `${pushMessages.deviceToken}, renewed`;
  },
  async completeSignOut() {},
  open(data) {
    pushMessages.launch = { id: String(++sent), data };
    opened.tell(pushMessages.launch);
  },
  receive: (data, id = String(++sent)) => foreground.tell({ id, data }),
  reset() {
    pushMessages.permissionRequests = 0;
    pushMessages.launch = undefined;
    pushMessages.deviceToken = undefined;
    pushMessages.shown = 0;
    tokenListeners.clear();
    opened.clear();
    foreground.clear();
  },
};
