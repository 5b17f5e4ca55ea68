import type { AnalyticsChannel } from './analytics_channel';

const limit = 200;
const calls: { method: string; argument: unknown }[] = [];

/** The browser journeys read here what the app would have tracked. */
Object.assign(globalThis, { tavirAnalytics: calls });

export const analyticsChannel: AnalyticsChannel = {
  async invoke(method, argument) {
    calls.push({ method, argument });
    if (calls.length > limit) calls.shift();
  },
};
