import type { AnalyticsChannel } from './analytics_channel';

interface AnalyticsChannelFake extends AnalyticsChannel {
  calls: { method: string; argument: unknown }[];
  /** Set to make calls fail with this error. `calls` contains failed calls, too. */
  failure: Error | undefined;
  reset(): void;
}

export const analyticsChannel: AnalyticsChannelFake = {
  calls: [],
  failure: undefined,
  async invoke(method, argument) {
    analyticsChannel.calls.push({ method, argument });
    if (analyticsChannel.failure) throw analyticsChannel.failure;
  },
  reset() {
    analyticsChannel.calls = [];
    analyticsChannel.failure = undefined;
  },
};
