import type { ChatChannel } from './chat_channel';

interface ChatChannelFake extends ChatChannel {
  /** `missing`: simulates a build without the live chat's SDK. `broken`: makes calls of the SDK fail. */
  chat: 'available' | 'missing' | 'broken';
  calls: unknown[][];
  reset(): void;
}

export const chatChannel: ChatChannelFake = {
  chat: 'available',
  calls: [],
  async invoke(method, texts) {
    if (chatChannel.chat === 'broken') throw new Error('The chat cannot start');
    if (chatChannel.chat === 'available') chatChannel.calls.push([method, ...texts]);
    return chatChannel.chat === 'available';
  },
  reset() {
    chatChannel.chat = 'available';
    chatChannel.calls = [];
  },
};
