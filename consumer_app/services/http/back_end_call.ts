import type { Caller } from '../../blocs/bloc_event_state_base';
import { resultWithin } from '../../shared/http_client';
import type { HttpResponse, HttpRequest } from '../../shared/http_client';
import { object } from '../../shared/json_model';
import type { JsonObject } from '../../shared/json_model';
import type { Path, Query } from '../../shared/url';
import { HttpService } from '../http_service';
import type { RequestOptions as HttpOptions } from './request_options';
import { envelopeCode } from './envelope_code';
import { responseJson } from './response_json';
import { forOpenPage, valueOf } from './result';
import type { Result } from './result';

export type Method = 'get' | 'post' | 'put' | 'patch' | 'delete';

export type RequestOptions = HttpOptions & { readonly query?: Query };

interface CallOptions<T> extends Omit<RequestOptions, 'allowedStatusCodes'> {
  /** Parses "responseData", or the whole response. */
  readonly read: (data: unknown, json: JsonObject, reply: HttpResponse) => T;
  /**
   * What other codes mean where they are no failures: `{ 404: () => [] }`. Responses with those marked `'read'` are parsed like
   * any other.
   */
  readonly codes?: Readonly<Record<number, ((reply: HttpResponse) => T) | 'read'>>;
}

/** For background requests: no dialog, no password prompt, no sign-out. */
export const silent = { allowReauthCancel: false, reportFailure: () => {} };

const soon = 10_000;

/** For background requests that the customer has to wait for. */
export const silentWithTimeout = { ...silent, timeLimit: soon, noRetryOnTimeout: true };

/** Limits a check that takes several requests. Returns `undefined` after 10 s. */
export const withShortTimeout = <T>(check: Promise<T>): Promise<T | undefined> =>
  resultWithin(soon, check);

/**
 * Checks whether a change was applied. Prompts for the password if the session has expired. Returns `undefined` without a
 * response, and `givenUp` after "Cancel".
 */
export async function checkApplied(
  caller: Caller,
  isApplied: () => Promise<boolean | undefined>,
): Promise<boolean | 'givenUp' | undefined> {
  const wasApplied = await withShortTimeout(isApplied());
  const http = HttpService.instance();
  if (wasApplied !== undefined || !http.hasSessionEnded) return wasApplied;
  return (await http.renewSession(caller)) ? withShortTimeout(isApplied()) : 'givenUp';
}

/** Returns the bare response, and leaves a failure to its caller. */
export function requestForResult(
  caller: Caller,
  method: Method,
  path: Path,
  { query, ...options }: RequestOptions = {},
): Promise<Result<HttpResponse>> {
  const http = HttpService.instance();
  const verb = method.toUpperCase() as HttpRequest['method'];
  return http.request(verb, http.buildUrl(path, query), caller, options);
}

/** Returns the bare response, for texts that are no JSON. Reports a failure and returns `undefined`. */
export async function requestBackEnd(
  caller: Caller,
  method: Method,
  path: Path,
  options: RequestOptions = {},
): Promise<HttpResponse | undefined> {
  const result = await requestForResult(caller, method, path, options);
  return valueOf(method === 'get' ? forOpenPage(result, caller) : result, options);
}

/** For callers that need to know why a request has failed: it may have been carried out. They have to report the failure. */
export async function callForResult<T>(
  caller: Caller,
  method: Method,
  path: Path,
  options: CallOptions<T>,
): Promise<Result<T>> {
  const { read: _, codes = {}, ...request } = options;
  const allowedStatusCodes = Object.keys(codes).map(Number);
  const reply = await requestForResult(caller, method, path, { ...request, allowedStatusCodes });
  const result = reply.status === 'ok' ? parse(reply.value, caller, options) : reply;
  return method === 'get' ? forOpenPage(result, caller) : result;
}

/** An empty response has no content, also where its status only says that all went well. */
const statusOf = ({ body, status }: HttpResponse) => (status === 200 && body === '' ? 204 : status);

function parse<T>(reply: HttpResponse, caller: Caller, options: CallOptions<T>): Result<T> {
  const meaning = options.codes?.[envelopeCode(reply) ?? statusOf(reply)];
  if (typeof meaning === 'function') return { status: 'ok', value: meaning(reply) };
  try {
    const json = object(responseJson(reply));
    return { status: 'ok', value: options.read(json.responseData, json, reply) };
  } catch (error) {
    const { reports } = HttpService.instance();
    const report = reports.logFailure(error as Error, reply, caller, undefined, options);
    return { status: 'lost', report };
  }
}

/** Sends one request and parses the response. Reports a failure, with a way to retry, and returns `undefined`. */
export async function callBackEnd<T>(
  caller: Caller,
  method: Method,
  path: Path,
  options: CallOptions<T>,
): Promise<T | undefined> {
  return valueOf(await callForResult(caller, method, path, options), options);
}
