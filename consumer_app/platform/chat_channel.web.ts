import type { ChatChannel } from './chat_channel';

export const chatChannel: ChatChannel = {
  async invoke() {
    return false;
  },
};
