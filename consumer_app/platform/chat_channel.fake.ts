import type { ChatChannel } from './chat_channel';

interface ChatChannelFake extends ChatChannel {
  /** `missing`: simulates a build without the live chat's SDK. `broken`: makes calls of the SDK fail. */
  chat: 'there' | 'missing' | 'broken';
  calls: unknown[][];
  reset(): void;
}

export const chatChannel: ChatChannelFake = {
  chat: 'there',
  calls: [],
  async invoke(method, texts) {
    if (chatChannel.chat === 'broken') throw new Error('The chat cannot start');
    if (chatChannel.chat === 'there') chatChannel.calls.push([method, ...texts]);
    return chatChannel.chat === 'there';
  },
  reset() {
    chatChannel.chat = 'there';
    chatChannel.calls = [];
  },
};
