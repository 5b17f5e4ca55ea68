import type { PushMessages } from './push_messages';

export const pushMessages: PushMessages = {
  async requestPermission() {},
  async launchMessage() {
    return undefined;
  },
  onOpened: () => () => {},
  onForeground: () => () => {},
  async token() {
    return undefined;
  },
  onNewToken: () => () => {},
  async forgetCustomer() {},
  async completeSignOut() {},
};
