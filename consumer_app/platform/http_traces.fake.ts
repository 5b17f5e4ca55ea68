import type { HttpTraces, HttpTraceValues } from './http_traces';

interface HttpTracesFake extends HttpTraces {
  /** The measured requests. `values` is set once the measurement has stopped. */
  traces: { url: string; values?: HttpTraceValues }[];
  startFailure: Error | undefined;
  stopFailure: Error | undefined;
  reset(): void;
}

export const httpTraces: HttpTracesFake = {
  traces: [],
  startFailure: undefined,
  stopFailure: undefined,
  async start(url) {
    if (httpTraces.startFailure) throw httpTraces.startFailure;
    const trace: HttpTracesFake['traces'][number] = { url };
    httpTraces.traces.push(trace);
    return {
      async stop(values) {
        if (httpTraces.stopFailure) throw httpTraces.stopFailure;
        trace.values = values;
      },
    };
  },
  reset() {
    httpTraces.traces = [];
    httpTraces.startFailure = undefined;
    httpTraces.stopFailure = undefined;
  },
};
