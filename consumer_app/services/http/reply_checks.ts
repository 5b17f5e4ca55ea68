import type { Caller, EventReceiver } from '../../blocs/bloc_event_state_base';
import {
  AuthenticationEventLogout,
  AuthenticationEventNetworkError,
  AuthenticationEventRequestReauth,
} from '../../blocs/events/bloc_auth_event';
import { crashReporter } from '../../platform/crash_reporter';
import { isFromFormerCustomer } from '../../shared/former_customer';
import type { HttpReply } from '../../shared/http_client';
import { strings } from '../string_service';
import { HeapService } from '../heap_service';
import { envelopeCode } from './envelope_code';
import { readFailureText } from './failure_text';
import { loggedAddress, loggedText } from './logged_address';
import { SingleRequests } from './single_requests';

/** Why a request brought nothing. Only one that is lost may have been carried out all the same. */
export type Failure = 'refused' | 'sessionExpired' | 'lost';

export interface CheckOptions {
  /** Codes that count as success beside 200 to 299. 401 never does. */
  readonly allowedStatusCodes?: readonly number[];
  /** Failure codes whose text is the server's own message for the customer. */
  readonly serverMessageCodes?: readonly number[];
  /** What the customer reads of a refusal for which the back end has no words. */
  readonly unexplained?: string;
  /** On a 401: ask for the password and repeat the request, instead of ending the session. */
  readonly allowReauthCancel?: boolean;
  /** False when the query holds secrets. */
  readonly logRequestParams?: boolean;
  /** False when a request that got no answer may have been carried out, and must not be done twice. */
  readonly allowRetry?: boolean;
  /**
   * Hears why nothing came back, and says whether the customer is to be told of it here. What the back end
   * refused can also be told later, by `tell`.
   */
  readonly onFailure?: (failure: Failure, tell?: () => void) => boolean;
}

export interface NetworkErrorOptions {
  readonly allowRetry?: boolean;
  readonly emitErrorEvent?: boolean | ((tell: () => void) => boolean);
  readonly logRequestParams?: boolean;
  /** Keeps the caller's text whatever the reply says. */
  readonly overrideServerMessage?: boolean;
  readonly serverMessage?: boolean;
  readonly stackTrace?: string;
}

const { maintenance, unknownNetworkError, unreachable } = strings.session;

/** What a server says that got no answer from the one behind it, also within the envelope. */
const gatewayCodes = [502, 504];

/** A gateway may have lost the back end's answer. Only the back end's own envelope says that it refused. */
const failureIn = (reply: HttpReply): Failure => {
  const code = envelopeCode(reply);
  const isRefusal = code !== undefined && code >= 300 && !gatewayCodes.includes(code);
  return isRefusal ? 'refused' : 'lost';
};

/** Decides whether a reply is good, and turns everything else into exactly one report. */
export class ReplyChecks {
  private readonly singleRequests = new SingleRequests();

  constructor(
    private readonly authenticationBloc: EventReceiver,
    private readonly session: { readonly isLiveBuild: boolean },
  ) {}

  /** Every request starts here: one that must not be done twice counts as done until it is refused. */
  begin({ event }: Caller, { allowRetry }: CheckOptions): void {
    if (allowRetry === false) this.singleRequests.begin(event);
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

  handleNetworkError(
    error: string | undefined,
    reply: HttpReply | undefined,
    caller: Caller,
    address: string | undefined,
    options: NetworkErrorOptions = {},
  ): void {
    const own = {
      text: error ?? unknownNetworkError,
      isServerMessage: options.serverMessage ?? false,
      responseCode: 0,
    };
    const failure = options.overrideServerMessage ? own : readFailureText(reply?.body, own);
    const shownText = loggedText(failure.text);
    console.log(`Network error ${failure.responseCode}: ${shownText}`);

    const failedAddress = address ?? reply?.requestAddress;
    const requestUrl = failedAddress && loggedAddress(failedAddress, options.logRequestParams);
    HeapService.instance().track('app_network_error', {
      properties: () => ({
        error: shownText,
        stackTrace: options.stackTrace && loggedText(options.stackTrace),
        responseCode: String(failure.responseCode),
        statusCode: String(reply?.status ?? null),
        requestUrl: requestUrl ?? '',
      }),
    });
    if (!this.session.isLiveBuild) {
      if (requestUrl) console.log(`Request: ${requestUrl}`);
      console.log(`Stacktrace: ${loggedText(options.stackTrace ?? new Error().stack ?? '')}`);
    }
    const tell = () =>
      this.tell(
        caller,
        new AuthenticationEventNetworkError(
          failure.text,
          failure.isServerMessage,
          options.allowRetry === false ? {} : this.repeatable(caller),
          failure.responseCode,
        ),
      );
    const { emitErrorEvent: isTold = true } = options;
    if (typeof isTold === 'function' ? isTold(tell) : isTold) tell();
  }

  /**
   * For requests that ended without a reply. All have one text: an outage fails each page's requests in ways
   * of their own, and would otherwise open a dialog for each.
   */
  emitNetworkError(
    address: string,
    exception: unknown,
    caller: Caller,
    options: Pick<CheckOptions, 'logRequestParams' | 'onFailure'> = {},
  ): void {
    HeapService.instance().track('app_network_exception', {
      properties: () => ({
        error: unreachable,
        exception: String(exception),
        stack_trace: exception instanceof Error ? exception.stack : undefined,
        request_url: loggedAddress(address, options.logRequestParams),
      }),
    });
    crashReporter.recordError(exception);
    if (options.onFailure?.('lost') === false) return;
    this.tellOfSilence(caller);
  }

  tellOfSilence(caller: Caller): void {
    const request = this.repeatable(caller);
    this.tell(caller, new AuthenticationEventNetworkError(unreachable, true, request));
  }

  /** The next customer hears nothing of what the former one has asked for, and so cannot try it again. */
  private tell({ event }: Caller, failure: AuthenticationEventNetworkError): void {
    if (!isFromFormerCustomer(event)) this.authenticationBloc.emitEvent(failure);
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
    this.handleNetworkError(text, reply, caller, undefined, {
      serverMessage: isServerMessage,
      logRequestParams: options.logRequestParams,
      emitErrorEvent: (tell) => options.onFailure?.(failure, tell) ?? true,
    });
    return false;
  }

  handleExpiredSession(
    caller: Caller,
    token: string | undefined,
    options: CheckOptions,
    trackedAddress?: string,
  ): void {
    const track = (name: string) => {
      if (trackedAddress === undefined) return;
      const requestUrl = loggedAddress(trackedAddress, options.logRequestParams);
      HeapService.instance().track(name, { properties: () => ({ requestUrl }) });
    };
    const isQuiet = options.onFailure?.('sessionExpired') === false;
    this.withdraw(caller, options);
    // The next request that somebody waits for will meet it, too.
    if (isQuiet && !options.allowReauthCancel) return;
    const request = this.repeatable(caller);
    if (options.allowReauthCancel) {
      const { bloc, event } = request;
      this.authenticationBloc.emitEvent(
        new AuthenticationEventRequestReauth(event, bloc, false, true, token),
      );
      track('request_reauth');
    } else {
      console.log('Logging out with preserved data');
      this.authenticationBloc.emitEvent(new AuthenticationEventLogout(true, token, request));
      track('unauth_logout');
    }
  }

  /** The back end did nothing, so the request counts as never sent. */
  private withdraw({ event }: Caller, { allowRetry }: CheckOptions): void {
    if (allowRetry === false) this.singleRequests.withdraw(event);
  }

  /** The caller, unless sending its event again could do something twice, or nothing at all. */
  private repeatable(caller: Caller): Partial<Caller> {
    const { bloc, event } = caller;
    return this.singleRequests.has(event) || bloc.awaits?.(event) === false ? {} : caller;
  }
}
