import { Listeners } from '../shared/listeners';
import type { PushData, PushMessage, PushMessages } from './push_messages';

interface PushMessagesFake extends PushMessages {
  permissionRequests: number;
  /** The message that launched the app. `launchMessage` returns it each time. */
  launch: PushMessage | undefined;
  deviceToken: string | undefined;
  /** Simulates that the push service sends the app a token. This can be the same token as before, as on phones. */
  renewToken(token: string): void;
  /** The number of notifications that the device shows outside the app. */
  shown: number;
  /**
   * Simulates that the customer opens a notification while the app is in the background. From then on, `launchMessage`
   * returns the same message.
   */
  open(data: PushData): void;
  /** Simulates a message that arrives while the app is in the foreground. */
  receive(data: PushData, id?: string): void;
  reset(): void;
}

/** Buffers messages while there is no listener, as the push library does. The next listener receives them. */
class BufferedMessages {
  private readonly listeners = new Listeners<PushMessage>();
  private buffer: PushMessage[] = [];
  private listenerCount = 0;

  readonly add = (listener: (message: PushMessage) => void) => {
    const remove = this.listeners.add(listener);
    this.listenerCount += 1;
    for (const message of this.buffer.splice(0)) this.listeners.notify(message);
    return () => {
      remove();
      this.listenerCount -= 1;
    };
  };

  deliver(message: PushMessage): void {
    if (this.listenerCount > 0) this.listeners.notify(message);
    else this.buffer.push(message);
  }

  clear(): void {
    this.listeners.clear();
    this.buffer = [];
    this.listenerCount = 0;
  }
}

let lastId = 0;
const tokenListeners = new Listeners<void>();
const opened = new BufferedMessages();
const foreground = new BufferedMessages();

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
    pushMessages.launch = { id: String(++lastId), data };
    opened.deliver(pushMessages.launch);
  },
  receive: (data, id = String(++lastId)) => foreground.deliver({ id, data }),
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
