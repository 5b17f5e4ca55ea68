import type { Caller } from '../../blocs/bloc_event_state_base';
import type { HttpResponse } from '../../shared/http_client';
import { strings } from '../string_service';
import { envelopeCode } from './envelope_code';
import type { FailureReports } from './failure_reports';
import type { SessionEnd } from './session_end';
import type { NonRetryableRequests } from './single_requests';

/** False for requests to other services, which have their own credentials: their 401 is no expired session. */
export const isForSession = ({ headers }: Pick<CheckOptions, 'headers'>): boolean =>
  headers?.Authorization === undefined;

/** Why a request brought nothing. Only one that is lost may have been carried out all the same. */
export type Failure = 'refused' | 'sessionExpired' | 'lost';

export interface CheckOptions {
  readonly headers?: Readonly<Record<string, string>>;
  /** Codes that count as success beside 200 to 299. 401 never does, unless the request is for another service. */
  readonly allowedStatusCodes?: readonly number[];
  /** Failure codes whose text is the server's own message for the customer. */
  readonly serverMessageCodes?: readonly number[];
  /** What the customer reads of a refusal for which the back end has no words. */
  readonly fallbackMessage?: string;
  /**
   * On a 401: ask for the password, instead of ending the session. Then the caller's event is sent again, or with
   * 'inPlace' the request itself: whoever waits for its answer hears nothing of the question.
   */
  readonly allowReauthCancel?: boolean | 'inPlace';
  /** False when the query holds secrets. */
  readonly logRequestParams?: boolean;
  /**
   * False when a request that got no answer may have been carried out, and must not be done twice. Its event is sent
   * again only after a refusal, so what follows it is loaded with an event of its own.
   */
  readonly allowRetry?: boolean;
  /**
   * Hears why nothing came back, and says whether the customer is to be told of it here. What the back end
   * refused can also be told later, by `tell`.
   */
  readonly onFailure?: (failure: Failure, tell?: () => void) => boolean;
}

const { maintenance } = strings.session;

/** What a server says that got no answer from the one behind it, also within the envelope. */
const gatewayCodes = [502, 504];

/** A gateway may have lost the back end's answer. Only the back end's own envelope says that it refused. */
const failureIn = (reply: HttpResponse): Failure => {
  const code = envelopeCode(reply);
  const isRefusal = code !== undefined && code >= 300 && !gatewayCodes.includes(code);
  return isRefusal ? 'refused' : 'lost';
};

/** Decides whether a reply is good. For everything else there is exactly one report, or the session ends. */
export class ResponseChecks {
  constructor(
    private readonly reports: FailureReports,
    private readonly sessionEnd: SessionEnd,
    private readonly nonRetryableRequests: NonRetryableRequests,
  ) {}

  /** Every request starts here: one that must not be done twice counts as done until it is refused. */
  begin({ event }: Caller, { allowRetry }: CheckOptions): void {
    if (allowRetry === false) this.nonRetryableRequests.begin(event);
  }

  isGood(
    reply: HttpResponse,
    caller: Caller,
    token: string | undefined,
    options: CheckOptions & { expectingJsonResponse?: boolean },
  ): boolean {
    const codes = [reply.status];
    if (options.expectingJsonResponse ?? true) codes.push(envelopeCode(reply) ?? reply.status);
    return codes.every((code) => this.isGoodCode(code, reply, caller, token, options));
  }

  private isGoodCode(
    code: number,
    reply: HttpResponse,
    caller: Caller,
    token: string | undefined,
    options: CheckOptions,
  ): boolean {
    if (code === 401 && isForSession(options)) {
      this.withdraw(caller, options);
      this.sessionEnd.handleExpiredSession(reply, caller, token, options);
      return false;
    }
    if ((code >= 200 && code <= 299) || options.allowedStatusCodes?.includes(code)) return true;
    const failure = failureIn(reply);
    if (failure === 'refused') this.withdraw(caller, options);
    const isServerMessage =
      (code >= 900 && code <= 999) ||
      code === 503 ||
      (options.serverMessageCodes?.includes(code) ?? false);
    const text = code === 503 ? maintenance : options.fallbackMessage;
    this.reports.handleNetworkError(text, reply, caller, undefined, {
      serverMessage: isServerMessage,
      logRequestParams: options.logRequestParams,
      emitErrorEvent: (tell) => options.onFailure?.(failure, tell) ?? true,
    });
    return false;
  }

  /** The back end did nothing, so the request counts as never sent. */
  withdraw({ event }: Caller, { allowRetry }: CheckOptions): void {
    if (allowRetry === false) this.nonRetryableRequests.withdraw(event);
  }
}
