export interface BackendResponse {
  status: number;
  headers: Record<string, string>;
  body: string | Uint8Array;
  /**
   * Closes the connection instead of sending a response. With `silently`, the server sends no data at all, so browsers
   * and phones may resend the request, even a POST.
   */
  cut?: 'noticeably' | 'silently';
}

/** Throw this in a route to refuse the request with `response`. */
export class Refusal extends Error {
  readonly response: BackendResponse;

  constructor(response: BackendResponse) {
    super('The call was refused');
    this.response = response;
  }
}

export function ok(data: object = {}, message = 'OK'): BackendResponse {
  return envelope(200, message, data);
}

export function refused(code: number, message: string, data: object = {}): BackendResponse {
  return envelope(code, message, data);
}

/**
 * Changes the HTTP status, but not the response code in the body. The app parses some refusals, such as that of a
 * sign-in, only if the HTTP status is 200.
 */
export function withHttpStatus(status: number, response: BackendResponse): BackendResponse {
  return { ...response, status };
}

/** Returns JSON without the usual `metaData` and `responseData` around it. */
export function bareJson(value: unknown, status = 200): BackendResponse {
  return {
    status,
    // Allow caching, so that tests fail if the app doesn't disable its HTTP cache.
    headers: { 'content-type': 'application/json; charset=utf-8', 'cache-control': 'max-age=60' },
    body: JSON.stringify(value),
  };
}

export function plainText(body: string): BackendResponse {
  return { status: 200, headers: { 'content-type': 'text/plain; charset=utf-8' }, body };
}

export function picture(svg: string): BackendResponse {
  return {
    status: 200,
    headers: { 'content-type': 'image/svg+xml; charset=utf-8', 'cache-control': 'max-age=300' },
    body: svg,
  };
}

/** Returns a file that a customer has uploaded. */
export const file = ({ bytes, type }: { bytes: Uint8Array; type: string }): BackendResponse => ({
  status: 200,
  headers: { 'content-type': type, 'cache-control': 'no-cache' },
  body: bytes,
});

function envelope(code: number, message: string, data: object): BackendResponse {
  return bareJson(
    { metaData: { responseCode: code, responseMessage: message }, responseData: data },
    code,
  );
}
