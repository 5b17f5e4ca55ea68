import type { Caller } from '../../blocs/bloc_event_state_base';
import type { HttpResponse } from '../../shared/http_client';
import { strings } from '../string_service';
import { envelopeCode } from './envelope_code';
import type { FailureReports } from './failure_reports';
import type { CheckOptions } from './request_options';
import type { Failure } from './result';
import type { SessionEnd } from './session_end';
import type { NonRetryableRequests } from './single_requests';

const { maintenance } = strings.session;

/** Sent by a gateway that got no response from the back end, also within the envelope. */
const gatewayCodes = [502, 504];

/** A gateway may have lost the back end's response. Only the back end's own envelope proves a refusal. */
const isRefused = (reply: HttpResponse): boolean => {
  const code = envelopeCode(reply);
  return code !== undefined && code >= 300 && !gatewayCodes.includes(code);
};

/** False for requests to other services, which have their own credentials: their 401 is no expired session. */
export const isForSession = ({ headers }: CheckOptions): boolean =>
  headers?.Authorization === undefined;

/** Decides whether a response is a success. */
export class ResponseChecks {
  constructor(
    private readonly reports: FailureReports,
    private readonly sessionEnd: SessionEnd,
    private readonly nonRetryable: NonRetryableRequests,
  ) {}

  /** Call before each request: one that is not idempotent counts as carried out until it is refused. */
  begin({ event }: Caller, { allowRetry }: CheckOptions): void {
    if (allowRetry === false) this.nonRetryable.begin(event);
  }

  /** Call if the back end did nothing: the request then counts as never sent. */
  withdraw({ event }: Caller, { allowRetry }: CheckOptions): void {
    if (allowRetry === false) this.nonRetryable.withdraw(event);
  }

  /** Returns `undefined` for a success. */
  failureIn(
    reply: HttpResponse,
    caller: Caller,
    token: string | undefined,
    options: CheckOptions & { expectingJsonResponse?: boolean },
  ): Failure | undefined {
    const codes = [reply.status];
    if (options.expectingJsonResponse ?? true) codes.push(envelopeCode(reply) ?? reply.status);
    const code = codes.find((each) => !isSuccess(each, options));
    if (code === undefined) return undefined;

    const isExpired = code === 401 && isForSession(options);
    const status = isExpired ? 'sessionExpired' : isRefused(reply) ? 'refused' : 'lost';
    if (status !== 'lost') this.withdraw(caller, options);
    const report = isExpired
      ? this.sessionEnd.handleExpiredSession(reply, caller, token, options)
      : this.logFailure(code, reply, caller, options);
    return { status, report };
  }

  private logFailure(code: number, reply: HttpResponse, caller: Caller, options: CheckOptions) {
    const { fallbackMessage, logRequestParams, serverMessageCodes = [] } = options;
    const serverMessage =
      (code >= 900 && code <= 999) || code === 503 || serverMessageCodes.includes(code);
    const text = code === 503 ? maintenance : fallbackMessage;
    return this.reports.logFailure(text, reply, caller, undefined, {
      serverMessage,
      logRequestParams,
    });
  }
}

function isSuccess(code: number, options: CheckOptions): boolean {
  if (code === 401 && isForSession(options)) return false;
  return (code >= 200 && code <= 299) || (options.allowedStatusCodes?.includes(code) ?? false);
}
