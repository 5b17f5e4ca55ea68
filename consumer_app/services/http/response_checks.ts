import type { HttpResponse } from '../../shared/http_client';
import { envelopeCode } from './envelope_code';
import type { CheckOptions } from './request_options';
import type { Failure } from './result';

/**
 * Codes with which a gateway reports that the server behind it has sent no valid response. That server may have carried
 * out the request. So these codes don't prove a refusal, not even as a `responseCode`.
 */
const gatewayCodes = [502, 504];

/**
 * True if the request was certainly not carried out. Only the back end's own `responseCode` proves that. A gateway
 * reports an error even if the request was carried out, and just the response was lost.
 */
const isRefused = (response: HttpResponse): boolean => {
  const code = envelopeCode(response);
  return code !== undefined && code >= 300 && !gatewayCodes.includes(code);
};

/**
 * True for requests to the back end. Other services have their own credentials, so a 401 from them doesn't mean that
 * the session has expired.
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
