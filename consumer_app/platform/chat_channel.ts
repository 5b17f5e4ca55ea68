import { NativeModules } from 'react-native';

export interface ChatChannel {
  /** Calls the live chat's SDK. Returns false in builds without it. */
  invoke(method: 'routeToConversation' | 'registerPushToken', texts: Texts): Promise<boolean>;
}

type Texts = readonly (string | undefined)[];

interface ChannelModule {
  invoke(method: string, texts: Texts): Promise<unknown>;
}

/** The native module for the live chat. Missing in builds without the chat's SDK. */
const channel = NativeModules['com.tavirwines/liveperson'] as ChannelModule | null | undefined;

export const chatChannel: ChatChannel = {
  async invoke(method, texts) {
    await channel?.invoke(method, texts);
    return Boolean(channel);
  },
};
