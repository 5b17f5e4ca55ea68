import type { Caller } from '../../blocs/bloc_event_state_base';
import { resultWithin } from '../../shared/http_client';
import type { HttpResponse } from '../../shared/http_client';
import { object } from '../../shared/json_model';
import type { JsonObject } from '../../shared/json_model';
import type { Path, Query } from '../../shared/url';
import { HttpService } from '../http_service';
import type { GetOptions, PostOptions } from '../http_service';
import { envelopeCode } from './envelope_code';
import { parseResponse } from './parse_response';
import { responseJson } from './response_json';
import type { NetworkErrorOptions } from './failure_reports';
import type { Failure } from './response_checks';

export type Method = 'get' | 'post' | 'put' | 'patch' | 'delete';

export interface RequestOptions extends PostOptions, GetOptions {
  readonly query?: Query;
}

interface CallOptions<T> extends Omit<RequestOptions, 'allowedStatusCodes'> {
  /** Takes what the app needs out of "responseData", or of the whole reply. */
  readonly read: (data: unknown, json: JsonObject) => T;
  /**
   * What other codes say when they are answers rather than failures: `{ 404: () => [] }`. Those marked
   * `'read'` are read like any reply.
   */
  readonly codes?: Readonly<Record<number, ((reply: HttpResponse) => T) | 'read'>>;
  /** False when the customer need not hear of a reply that cannot be read. */
  readonly emitErrorEvent?: NetworkErrorOptions['emitErrorEvent'];
}

/** For calls whose failure would only interrupt the customer. They neither end the session nor ask for the password. */
export const silent = { allowReauthCancel: false, onFailure: () => false };

const soon = 10_000;

/** For what somebody waits for, though it is not what they have asked for. */
export const silentWithTimeout = { ...silent, timeLimit: soon, noRetryOnTimeout: true };

/** The same for a look that takes several requests. One that takes long tells nothing. */
export const withShortTimeout = <T>(look: Promise<T>): Promise<T | undefined> =>
  resultWithin(soon, look);

/**
 * A look at what became of a change. It tells nothing without an answer, and is given up where the session has ended and the
 * customer gives no password.
 */
export async function checkApplied(
  caller: Caller,
  isApplied: () => Promise<boolean | undefined>,
): Promise<boolean | 'givenUp' | undefined> {
  const isMade = await withShortTimeout(isApplied());
  const http = HttpService.instance();
  if (isMade !== undefined || !http.hasSessionEnded) return isMade;
  return (await http.renewSession(caller)) ? withShortTimeout(isApplied()) : 'givenUp';
}

/** Sends a request that every check has to pass, and gives the bare reply: for texts that are no JSON. */
export function requestBackEnd(
  caller: Caller,
  method: Method,
  path: Path,
  { query, ...options }: RequestOptions = {},
): Promise<HttpResponse | undefined> {
  const http = HttpService.instance();
  return http[method](http.buildUrl(path, query), caller, options);
}

/** An empty reply has no content, also where its status only says that all went well. */
const statusOf = ({ body, status }: HttpResponse) => (status === 200 && body === '' ? 204 : status);

/**
 * One call to the back end, from its address to the record that it brings. Nothing comes back when it
 * failed: then the customer has been told, and can try again.
 */
export async function callBackEnd<T>(
  caller: Caller,
  method: Method,
  path: Path,
  { read, codes = {}, emitErrorEvent, ...options }: CallOptions<T>,
): Promise<T | undefined> {
  const allowedStatusCodes = Object.keys(codes).map(Number);
  const reply = await requestBackEnd(caller, method, path, { ...options, allowedStatusCodes });
  if (!reply) return undefined;
  const answer = codes[envelopeCode(reply) ?? statusOf(reply)];
  if (typeof answer === 'function') return answer(reply);
  const { allowRetry, logRequestParams, onFailure } = options;
  return parseResponse(
    reply,
    caller,
    () => {
      const json = object(responseJson(reply));
      return read(json.responseData, json);
    },
    { allowRetry, emitErrorEvent, logRequestParams, onFailure },
  );
}

/**
 * For whoever has to know why nothing came: it may have been done all the same. Nothing at all comes back when
 * the customer has signed out meanwhile.
 */
export async function callForOutcome<T>(
  caller: Caller,
  method: Method,
  path: Path,
  { onFailure, ...options }: CallOptions<T>,
): Promise<T | Failure | undefined> {
  let failure: Failure | undefined;
  const result = await callBackEnd(caller, method, path, {
    ...options,
    onFailure: (found, tell) => {
      failure = found;
      return onFailure?.(found, tell) ?? true;
    },
  });
  return result ?? failure;
}
