import type { HttpResponse } from '../../shared/http_client';
import { responseJson } from './response_json';

/**
 * Returns the `responseCode` that the back end sends inside most responses, in addition to the HTTP status:
 * `{ metaData: { responseCode }, responseData }`. This wrapper is called the envelope.
 * Returns `undefined` if the response has none, for example because it is from a gateway.
 */
export function envelopeCode(response: HttpResponse): number | undefined {
  try {
    const json = responseJson(response) as { metaData?: { responseCode?: unknown } };
    const code = json.metaData?.responseCode;
    return Number.isInteger(code) ? (code as number) : undefined;
  } catch {
    return undefined;
  }
}

export const saysSessionExpired = (response: HttpResponse): boolean =>
  response.status === 401 || envelopeCode(response) === 401;

/** True if the back end, or a gateway in front of it, reports maintenance. */
export const isInMaintenance = (response: HttpResponse): boolean =>
  response.status === 503 || envelopeCode(response) === 503;
