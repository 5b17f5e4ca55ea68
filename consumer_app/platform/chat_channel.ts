import { NativeModules } from 'react-native';

export interface ChatChannel {
  /** Calls the live chat's own code, and says whether this build has any. */
  invoke(method: 'routeToConversation' | 'registerPushToken', texts: Texts): Promise<boolean>;
}

type Texts = readonly (string | undefined)[];

interface ChannelModule {
  invoke(method: string, texts: Texts): Promise<unknown>;
}

/** Only builds with the chat's SDK have it. */
const channel = NativeModules['com.tavirwines/liveperson'] as ChannelModule | null | undefined;

export const chatChannel: ChatChannel = {
  async invoke(method, texts) {
    await channel?.invoke(method, texts);
    return Boolean(channel);
  },
};
