import { getPerformance, httpMetric } from '@react-native-firebase/perf';

export interface HttpTraceValues {
  responseSize?: number;
  responseContentType?: string;
  requestSize?: number;
  responseCode?: number;
}

export interface HttpTrace {
  stop(values: HttpTraceValues): Promise<void>;
}

export interface HttpTraces {
  /** Starts to measure how long a request takes. Every request is recorded as a GET, whatever its method. */
  start(url: string): Promise<HttpTrace>;
}

export const httpTraces: HttpTraces = {
  async start(url) {
    const metric = httpMetric(getPerformance(), url, 'GET');
    metric.start();
    return {
      async stop(values) {
        metric.setResponsePayloadSize(values.responseSize ?? null);
        metric.setResponseContentType(values.responseContentType ?? null);
        metric.setRequestPayloadSize(values.requestSize ?? null);
        metric.setHttpResponseCode(values.responseCode ?? null);
        metric.stop();
      },
    };
  },
};
