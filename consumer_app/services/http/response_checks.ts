import type { Caller } from '../../blocs/bloc_event_state_base';
import type { HttpResponse } from '../../shared/http_client';
import { strings } from '../string_service';
import { envelopeCode } from './envelope_code';
import type { FailureReports } from './failure_reports';
import type { CheckOptions } from './request_options';
import type { Failure } from './result';
import type { SessionExpiry } from './session_expiry';
import type { NonRetryableRequests } from './non_retryable_requests';

const { maintenance } = strings.session;

/** Sent by a gateway if the back end doesn't respond, as HTTP status or as `responseCode`. */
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
 * False for requests to other services, which have their own credentials. A 401 from them doesn't mean that the session
 * has expired.
 */
export const isForSession = ({ headers }: CheckOptions): boolean =>
  headers?.Authorization === undefined;

/** Decides whether a response is a success, a refusal, or an unknown result. */
export class ResponseChecks {
  constructor(
    private readonly reports: FailureReports,
    private readonly sessionExpiry: SessionExpiry,
    private readonly nonRetryable: NonRetryableRequests,
  ) {}

  /**
   * Call before each request. If the request is not idempotent, it counts as carried out until the back end refuses it.
   */
  begin({ event }: Caller, { allowRetry }: CheckOptions): void {
    if (allowRetry === false) this.nonRetryable.begin(event);
  }

  /** Call if the request was certainly not carried out, so that "Retry" can send it again. */
  withdraw({ event }: Caller, { allowRetry }: CheckOptions): void {
    if (allowRetry === false) this.nonRetryable.withdraw(event);
  }

  /** Returns `undefined` for a success. */
  failureIn(
    response: HttpResponse,
    caller: Caller,
    token: string | undefined,
    options: CheckOptions & { expectingJsonResponse?: boolean },
  ): Failure | undefined {
    const codes = [response.status];
    if (options.expectingJsonResponse ?? true)
      codes.push(envelopeCode(response) ?? response.status);
    const code = codes.find((each) => !isSuccess(each, options));
    if (code === undefined) return undefined;

    const isExpired = code === 401 && isForSession(options);
    const status = isExpired ? 'sessionExpired' : isRefused(response) ? 'refused' : 'lost';
    if (status !== 'lost') this.withdraw(caller, options);
    const report = isExpired
      ? this.sessionExpiry.handleExpiredSession(response, caller, token, options)
      : this.logFailure(code, response, caller, options);
    return { status, report };
  }

  private logFailure(code: number, response: HttpResponse, caller: Caller, options: CheckOptions) {
    const { fallbackMessage, logRequestParams, serverMessageCodes = [] } = options;
    const serverMessage =
      (code >= 900 && code <= 999) || code === 503 || serverMessageCodes.includes(code);
    const text = code === 503 ? maintenance : fallbackMessage;
    return this.reports.logFailure(text, response, caller, undefined, {
      serverMessage,
      logRequestParams,
    });
  }
}

function isSuccess(code: number, options: CheckOptions): boolean {
  if (code === 401 && isForSession(options)) return false;
  return (code >= 200 && code <= 299) || (options.allowedStatusCodes?.includes(code) ?? false);
}
