import type { Caller } from '../../blocs/bloc_event_state_base';
import { resultWithin } from '../../shared/http_client';
import type { HttpResponse, HttpRequest } from '../../shared/http_client';
import { object } from '../../shared/json_model';
import type { JsonObject } from '../../shared/json_model';
import type { Path, Query } from '../../shared/url';
import { HttpService } from '../http_service';
import type { RequestOptions } from './request_options';
import { envelopeCode } from './envelope_code';
import { responseJson } from './response_json';
import { forOpenPage, valueOrReport } from './result';
import type { Result } from './result';

export type Method = 'get' | 'post' | 'put' | 'patch' | 'delete';

export type BackEndRequestOptions = RequestOptions & { readonly query?: Query };

interface CallOptions<T> extends Omit<BackEndRequestOptions, 'allowedStatusCodes'> {
  /** Parses a successful response. `data` is its "responseData", `json` the whole body. */
  readonly read: (data: unknown, json: JsonObject, response: HttpResponse) => T;
  /**
   * Handles responses with certain codes (HTTP status or `responseCode`), which then count as a success. A function
   * returns the result, as in `{ 404: () => [] }`. With `'read'`, the option `read` returns it.
   */
  readonly codes?: Readonly<Record<number, ((response: HttpResponse) => T) | 'read'>>;
}

/**
 * Options for background reads: a failure opens no error dialog, password prompt or login page. `changeAtBackEnd` still
 * prompts for the password if it is called with these options.
 */
export const silent = { allowReauthCancel: false, onFailure: () => {} };

const shortTimeLimit = 10_000;

/** Like `silent`, for reads that the customer waits for: times out after 10 s, and isn't resent after a timeout. */
export const silentWithTimeout = { ...silent, timeLimit: shortTimeLimit, noRetryOnTimeout: true };

/**
 * Sends a request and parses the response. If that fails, returns `undefined` and reports the failure, by default with
 * an error dialog or the login page. "Retry" in the dialog emits the caller's event again.
 */
export async function callBackEnd<T>(
  caller: Caller,
  method: Method,
  path: Path,
  options: CallOptions<T>,
): Promise<T | undefined> {
  return valueOrReport(await callForResult(caller, method, path, options), options);
}

/**
 * Like `callBackEnd`, but returns a failure instead of reporting it. Use it, for example, if you must know whether the
 * request may have been carried out (`status: 'lost'`).
 */
export async function callForResult<T>(
  caller: Caller,
  method: Method,
  path: Path,
  options: CallOptions<T>,
): Promise<Result<T>> {
  const { read: _, codes = {}, ...request } = options;
  const allowedStatusCodes = Object.keys(codes).map(Number);
  const response = await requestUnparsedForResult(caller, method, path, {
    ...request,
    allowedStatusCodes,
  });
  const result = response.status === 'ok' ? parse(response.value, caller, options) : response;
  return method === 'get' ? forOpenPage(result, caller) : result;
}

/**
 * Sends a request without parsing the response, which may not be JSON. If the request fails, reports that and returns
 * `undefined`.
 */
export async function requestUnparsed(
  caller: Caller,
  method: Method,
  path: Path,
  options: BackEndRequestOptions = {},
): Promise<HttpResponse | undefined> {
  const result = await requestUnparsedForResult(caller, method, path, options);
  return valueOrReport(method === 'get' ? forOpenPage(result, caller) : result, options);
}

/** Like `requestUnparsed`, but returns a failure instead of reporting it. */
export function requestUnparsedForResult(
  caller: Caller,
  method: Method,
  path: Path,
  { query, ...options }: BackEndRequestOptions = {},
): Promise<Result<HttpResponse>> {
  const http = HttpService.instance();
  const verb = method.toUpperCase() as HttpRequest['method'];
  return http.request(verb, http.buildUrl(path, query), caller, options);
}

/** Treats an empty response with status 200 as 204, which means "no content". */
const statusOf = ({ body, status }: HttpResponse) => (status === 200 && body === '' ? 204 : status);

function parse<T>(response: HttpResponse, caller: Caller, options: CallOptions<T>): Result<T> {
  const codeHandler = options.codes?.[envelopeCode(response) ?? statusOf(response)];
  if (typeof codeHandler === 'function') return { status: 'ok', value: codeHandler(response) };
  try {
    const json = object(responseJson(response));
    return { status: 'ok', value: options.read(json.responseData, json, response) };
  } catch (error) {
    const { reports } = HttpService.instance();
    const report = reports.logFailure(error as Error, response, caller, options);
    return { status: 'lost', report };
  }
}

export type AppliedCheck =
  | 'applied'
  | 'notApplied'
  /** The check has failed, or took more than 10 s. */
  | 'unknown'
  /** The session has expired, and the customer has cancelled the password prompt. */
  | 'promptCancelled';

/** Checks whether a change was applied. If the session has expired, prompts for the password and checks again. */
export async function checkApplied(
  caller: Caller,
  isApplied: () => Promise<boolean | undefined>,
): Promise<AppliedCheck> {
  const http = HttpService.instance();
  let wasApplied = await withShortTimeout(isApplied());
  if (wasApplied === undefined && http.hasSessionExpired) {
    if (!(await http.renewSession(caller))) return 'promptCancelled';
    wasApplied = await withShortTimeout(isApplied());
  }
  if (wasApplied === undefined) return 'unknown';
  return wasApplied ? 'applied' : 'notApplied';
}

/**
 * Limits a check to 10 s in total, even if it sends several requests. Returns the result of the check, or `undefined`
 * if the check fails or takes longer.
 */
export const withShortTimeout = <T>(check: Promise<T>): Promise<T | undefined> =>
  resultWithin(shortTimeLimit, check);
