import { httpTraces } from '../../platform/http_traces';
import type { HttpTrace } from '../../platform/http_traces';
import type { HttpClient, HttpResponse, HttpRequest } from '../../shared/http_client';

/**
 * Measures how long requests take. Failures of this monitoring are only logged, so that they can't make a request fail.
 */
export class MetricHttpClient implements HttpClient {
  constructor(
    private readonly inner: HttpClient,
    private readonly withoutQuery = false,
  ) {}

  async send(request: HttpRequest, signal?: AbortSignal): Promise<HttpResponse> {
    const { url } = request;
    // Not awaited, so that the monitoring doesn't delay the request.
    const trace = this.start(this.withoutQuery ? url.replace(/\?.*$/, '') : url);
    let response: HttpResponse | undefined;
    try {
      response = await this.inner.send(request, signal);
      return response;
    } finally {
      void stop(trace, request, response);
    }
  }

  private async start(url: string): Promise<HttpTrace | undefined> {
    try {
      return await httpTraces.start(url);
    } catch (error) {
      console.log('A performance trace could not start', error);
      return undefined;
    }
  }
}

async function stop(
  tracePromise: Promise<HttpTrace | undefined>,
  request: HttpRequest,
  response?: HttpResponse,
) {
  try {
    const trace = await tracePromise;
    await trace?.stop(
      response
        ? {
            responseSize: response.contentLength,
            responseContentType: response.contentType,
            requestSize: sizeOf(request.body),
            responseCode: response.status,
          }
        : {},
    );
  } catch (error) {
    console.log('A performance trace could not stop', error);
  }
}

function sizeOf(body: HttpRequest['body']): number {
  if (body === undefined) return 0;
  return typeof body === 'string' ? new TextEncoder().encode(body).length : body.length;
}
