import type { Caller, EventReceiver } from '../../blocs/bloc_event_state_base';
import {
  AuthenticationEventLogout,
  AuthenticationEventRequestReauth,
} from '../../blocs/events/bloc_auth_event';
import type { HttpReply } from '../../shared/http_client';
import { strings } from '../string_service';
import { envelopeCode } from './envelope_code';
import type { FailureReports } from './failure_reports';
import type { SingleRequests } from './single_requests';
import { trackSessionEnd } from './track_session_end';

/** Why a request brought nothing. Only one that is lost may have been carried out all the same. */
export type Failure = 'refused' | 'sessionExpired' | 'lost';

export interface CheckOptions {
  /** Codes that count as success beside 200 to 299. 401 never does. */
  readonly allowedStatusCodes?: readonly number[];
  /** Failure codes whose text is the server's own message for the customer. */
  readonly serverMessageCodes?: readonly number[];
  /** What the customer reads of a refusal for which the back end has no words. */
  readonly unexplained?: string;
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
const failureIn = (reply: HttpReply): Failure => {
  const code = envelopeCode(reply);
  const isRefusal = code !== undefined && code >= 300 && !gatewayCodes.includes(code);
  return isRefusal ? 'refused' : 'lost';
};

/** Decides whether a reply is good. For everything else there is exactly one report, or the session ends. */
export class ReplyChecks {
  /** Of a session that turned out to have ended, though nobody was asked to sign in again. */
  private expiredToken: string | undefined;
  /** The requests on their way that wait for the password in place. */
  private patientRequests = 0;

  constructor(
    private readonly authenticationBloc: EventReceiver,
    private readonly reports: FailureReports,
    private readonly singleRequests: SingleRequests,
  ) {}

  /** Every request starts here: one that must not be done twice counts as done until it is refused. */
  begin({ event }: Caller, { allowRetry }: CheckOptions): void {
    if (allowRetry === false) this.singleRequests.begin(event);
  }

  /** While a change is on its way, whatever else finds the session ended asks for the password, too. */
  follow<T>(request: Promise<T>, { allowReauthCancel }: CheckOptions): Promise<T> {
    const count = allowReauthCancel === 'inPlace' ? 1 : 0;
    this.patientRequests += count;
    return request.finally(() => (this.patientRequests -= count));
  }

  isGood(
    reply: HttpReply,
    caller: Caller,
    token: string | undefined,
    options: CheckOptions & { expectingJsonResponse?: boolean },
  ): boolean {
    if (reply.status === 401) {
      this.handleExpiredSession(caller, token, options, reply.requestAddress);
      return false;
    }
    const codes = [reply.status];
    if (options.expectingJsonResponse ?? true) codes.push(envelopeCode(reply) ?? reply.status);
    return codes.every((code) => this.isGoodCode(code, reply, caller, token, options));
  }

  private isGoodCode(
    code: number,
    reply: HttpReply,
    caller: Caller,
    token: string | undefined,
    options: CheckOptions,
  ): boolean {
    if (code === 401) {
      this.handleExpiredSession(caller, token, options);
      return false;
    }
    if ((code >= 200 && code <= 299) || options.allowedStatusCodes?.includes(code)) return true;
    const failure = failureIn(reply);
    if (failure === 'refused') this.withdraw(caller, options);
    const isServerMessage =
      (code >= 900 && code <= 999) ||
      code === 503 ||
      (options.serverMessageCodes?.includes(code) ?? false);
    const text = code === 503 ? maintenance : options.unexplained;
    this.reports.handleNetworkError(text, reply, caller, undefined, {
      serverMessage: isServerMessage,
      logRequestParams: options.logRequestParams,
      emitErrorEvent: (tell) => options.onFailure?.(failure, tell) ?? true,
    });
    return false;
  }

  private handleExpiredSession(
    caller: Caller,
    token: string | undefined,
    options: CheckOptions,
    trackedAddress?: string,
  ): void {
    const isQuiet = options.onFailure?.('sessionExpired') === false;
    this.withdraw(caller, options);
    // The next request that somebody waits for will meet it, too. In place they were asked, and gave no password.
    if (options.allowReauthCancel === 'inPlace' || (isQuiet && !options.allowReauthCancel)) {
      this.expiredToken = token;
      return;
    }
    const request = this.singleRequests.repeatable(caller);
    // The login page would take away the question about what the customer is just changing.
    if (options.allowReauthCancel || this.patientRequests > 0) {
      const { bloc, event } = request;
      this.authenticationBloc.emitEvent(
        new AuthenticationEventRequestReauth(event, bloc, false, true, token),
      );
      trackSessionEnd('request_reauth', trackedAddress, options.logRequestParams);
    } else {
      console.log('Logging out with preserved data');
      this.authenticationBloc.emitEvent(new AuthenticationEventLogout(true, token, request));
      trackSessionEnd('unauth_logout', trackedAddress, options.logRequestParams);
    }
  }

  hasExpired(token: string | undefined): boolean {
    return token !== undefined && token === this.expiredToken;
  }

  /** The back end did nothing, so the request counts as never sent. */
  withdraw({ event }: Caller, { allowRetry }: CheckOptions): void {
    if (allowRetry === false) this.singleRequests.withdraw(event);
  }
}
