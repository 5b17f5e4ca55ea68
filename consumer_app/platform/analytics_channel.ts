import { NativeModules } from 'react-native';

export interface AnalyticsChannel {
  invoke(method: string, argument: unknown): Promise<void>;
}

interface ChannelModule {
  invoke(method: string, argument: unknown): Promise<unknown>;
}

/** The native module for Heap, the usage analytics. Missing in builds without Heap's SDK. */
const channel = NativeModules['com.tavirwines/heap'] as ChannelModule | null | undefined;

export const analyticsChannel: AnalyticsChannel = {
  async invoke(method, argument) {
    await channel?.invoke(method, argument);
  },
};
