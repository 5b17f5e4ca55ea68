import { operatingSystem } from '../platform/operating_system';

export interface HttpRequest {
  readonly method: 'GET' | 'POST' | 'PUT' | 'PATCH' | 'DELETE';
  readonly address: string;
  readonly headers?: Readonly<Record<string, string>>;
  readonly body?: string | Uint8Array;
}

export interface HttpResponse {
  readonly status: number;
  readonly body: string;
  readonly contentType?: string;
  readonly contentLength?: number;
  readonly requestAddress?: string;
}

/** Sends one request. The signal ends it early. */
export interface HttpClient {
  send(request: HttpRequest, signal?: AbortSignal): Promise<HttpResponse>;
}

/**
 * Browsers and phones answer by themselves what they were asked before: whom the customer follows would stay as it was,
 * and the next customer could read of the former one. Browsers are told so by an option, Android by a header, and iPhones
 * by `plugins/ios_requests`.
 */
const withoutMemory: Readonly<Record<string, string>> =
  operatingSystem.name === 'android' ? { 'Cache-Control': 'no-cache, no-store' } : {};

export const platformHttpClient: HttpClient = {
  async send({ method, address, headers, body }, signal) {
    const response = await fetch(address, {
      method,
      headers: { ...withoutMemory, ...headers },
      cache: 'no-store',
      body: body as BodyInit | undefined,
      // Phones keep cookies when somebody signs out, and would send them along for the next customer.
      credentials: 'omit',
      signal,
    });
    const length = response.headers.get('content-length');
    return {
      status: response.status,
      body: await response.text(),
      contentType: response.headers.get('content-type') ?? undefined,
      contentLength: length === null ? undefined : Number(length),
      requestAddress: address,
    };
  },
};

export class TimeOutError extends Error {
  override readonly name = 'TimeOutError';

  constructor() {
    super('The request ran out of time');
  }
}

/** Ends the work when its time is up, also while the body of the reply is still arriving. */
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

/** What has come within that time. What failed or takes longer is left out. */
export const resultWithin = <T>(milliseconds: number, work: Promise<T>): Promise<T | undefined> =>
  withTimeLimit(milliseconds, () => work).catch(() => undefined);
