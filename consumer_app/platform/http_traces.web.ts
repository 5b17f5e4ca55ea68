import type { HttpTraces } from './http_traces';

export const httpTraces: HttpTraces = {
  async start() {
    return { async stop() {} };
  },
};
