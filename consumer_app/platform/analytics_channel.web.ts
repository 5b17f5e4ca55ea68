import type { AnalyticsChannel } from './analytics_channel';

const limit = 200;
const calls: { method: string; argument: unknown }[] = [];

/** Exposes the latest analytics calls to the browser tests in `journeys`. */
Object.assign(globalThis, { tavirAnalytics: calls });

export const analyticsChannel: AnalyticsChannel = {
  async invoke(method, argument) {
    calls.push({ method, argument });
    if (calls.length > limit) calls.shift();
  },
};
