import { operatingSystem } from '../platform/operating_system';

export interface HttpRequest {
  readonly method: 'GET' | 'POST' | 'PUT' | 'PATCH' | 'DELETE';
  readonly url: string;
  readonly headers?: Readonly<Record<string, string>>;
  readonly body?: string | Uint8Array;
}

export interface HttpResponse {
  readonly status: number;
  readonly body: string;
  readonly contentType?: string;
  readonly contentLength?: number;
  readonly requestedUrl?: string;
}

/** Sends a single request. `signal` aborts it. */
export interface HttpClient {
  send(request: HttpRequest, signal?: AbortSignal): Promise<HttpResponse>;
}

/**
 * Disables the HTTP cache on Android, since a cached response can be stale, or belong to the previous customer. The
 * option `cache` below does the same in browsers, and `plugins/ios_requests` on iPhones.
 */
const noCacheHeaders: Readonly<Record<string, string>> =
  operatingSystem.name === 'android' ? { 'Cache-Control': 'no-cache, no-store' } : {};

export const platformHttpClient: HttpClient = {
  async send({ method, url, headers, body }, signal) {
    const response = await fetch(url, {
      method,
      headers: { ...noCacheHeaders, ...headers },
      cache: 'no-store',
      body: body as BodyInit | undefined,
      // Send no cookies. Phones store them, and could send them for the next customer.
      credentials: 'omit',
      signal,
    });
    const length = response.headers.get('content-length');
    return {
      status: response.status,
      body: await response.text(),
      contentType: response.headers.get('content-type') ?? undefined,
      contentLength: length === null ? undefined : Number(length),
      requestedUrl: url,
    };
  },
};

export class TimeOutError extends Error {
  override readonly name = 'TimeOutError';

  constructor() {
    super('The request ran out of time');
  }
}

/**
 * Runs `work` with a time limit. When the time is up, aborts the work and throws a `TimeOutError`, even while the body
 * of a response is loading.
 */
export async function withTimeLimit<T>(
  milliseconds: number | undefined,
  work: (signal?: AbortSignal) => Promise<T>,
): Promise<T> {
  if (milliseconds === undefined) return work();
  const controller = new AbortController();
  let timer: ReturnType<typeof setTimeout> | undefined;
  const limit = new Promise<never>((_, reject) => {
    timer = setTimeout(() => {
      reject(new TimeOutError());
      controller.abort();
    }, milliseconds);
  });
  try {
    return await Promise.race([work(controller.signal), limit]);
  } finally {
    clearTimeout(timer);
  }
}

/** Returns the result of the work, or `undefined` if the work fails or exceeds the time limit. */
export const resultWithin = <T>(milliseconds: number, work: Promise<T>): Promise<T | undefined> =>
  withTimeLimit(milliseconds, () => work).catch(() => undefined);
