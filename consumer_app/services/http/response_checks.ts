import type { HttpResponse } from '../../shared/http_client';
import { envelopeCode } from './envelope_code';
import type { CheckOptions } from './request_options';
import type { Failure } from './result';

/**
 * With these codes, a gateway reports that it got no valid response from the server behind it. That server may have
 * carried out the request, so these codes never count as a refusal.
 */
const gatewayCodes = [502, 504];

/**
 * True if the back end has certainly not carried out the request. Only its own `responseCode` proves that: after an
 * error from a gateway, the request may have been carried out.
 */
const isRefused = (response: HttpResponse): boolean => {
  const code = envelopeCode(response);
  return code !== undefined && code >= 300 && !gatewayCodes.includes(code);
};

/**
 * True if the request uses the customer's session. Requests to other services have their own `Authorization` header, so
 * a 401 from these doesn't mean that the session has expired.
 */
export const isForSession = ({ headers }: CheckOptions): boolean =>
  headers?.Authorization === undefined;

/** Returns `undefined` for a success. Otherwise, `code` is the HTTP status or `responseCode` that isn't allowed. */
export function failureIn(
  response: HttpResponse,
  options: CheckOptions & { expectingJsonResponse?: boolean },
): { status: Failure['status']; code: number } | undefined {
  const codes = [response.status];
  if (options.expectingJsonResponse ?? true) codes.push(envelopeCode(response) ?? response.status);
  const code = codes.find((each) => !isSuccess(each, options));
  if (code === undefined) return undefined;
  if (code === 401 && isForSession(options)) return { status: 'sessionExpired', code };
  return { status: isRefused(response) ? 'refused' : 'lost', code };
}

function isSuccess(code: number, options: CheckOptions): boolean {
  if (code === 401 && isForSession(options)) return false;
  return (code >= 200 && code <= 299) || (options.allowedStatusCodes?.includes(code) ?? false);
}
