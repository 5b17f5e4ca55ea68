import type { Caller, EventReceiver } from '../../blocs/bloc_event_state_base';
import {
  AuthenticationEventLogout,
  AuthenticationEventRequestReauth,
} from '../../blocs/events/bloc_auth_event';
import { isCancelled } from '../../shared/event_origin';
import type { HttpResponse } from '../../shared/http_client';
import { HeapService } from '../heap_service';
import { saysSessionExpired } from './envelope_code';
import { redactUrl } from './redaction';
import type { CheckOptions } from './request_options';
import type { NonRetryableRequests } from './non_retryable_requests';

/** A request with its response. `token` is the session token that was sent. */
export interface Exchange {
  readonly response: HttpResponse;
  readonly caller: Caller;
  readonly token: string | undefined;
  readonly options: CheckOptions;
}

/**
 * Handles expired sessions. If a change fails because the session has expired, the app takes these steps:
 * 1. `HttpService.request` calls `promptToResend`, which emits `AuthenticationEventRequestReauth`.
 * 2. `AuthenticationBloc` passes the event to `Reauthentication`, which publishes a state.
 * 3. `useSessionReactions` opens the password prompt for this state.
 * 4. After the sign-in, `Reauthentication` calls the event's `onReauthResult`, and `HttpService.request` resends the
 *    change.
 *
 * For other requests, the option `allowReauthCancel` decides what happens.
 */
export class SessionExpiry {
  /** The latest token that the back end has refused. */
  private expiredToken: string | undefined;
  /** The number of requests in flight with `allowReauthCancel: 'resend'`, such as changes. */
  private changesInFlight = 0;

  constructor(
    private readonly authenticationBloc: EventReceiver,
    private readonly session: { readonly authToken: string | undefined },
    private readonly nonRetryable: NonRetryableRequests,
  ) {}

  /** True if the back end has refused the current token. */
  get isExpired(): boolean {
    const { authToken } = this.session;
    return authToken !== undefined && authToken === this.expiredToken;
  }

  /**
   * True if the customer has cancelled the password prompt since the caller's event was emitted. Reads can be sent
   * again after the next sign-in. Requests with `allowReauthCancel: 'resend'`, such as changes, can't: the customer has
   * cancelled them.
   */
  mustNotSend({ event }: Caller, { allowReauthCancel }: CheckOptions): boolean {
    return isCancelled(event) && (allowReauthCancel === 'resend' || this.isExpired);
  }

  /**
   * Counts requests with `allowReauthCancel: 'resend'` while they are in flight. Until they are done, an expired
   * session opens the password prompt, not the login page.
   */
  trackInFlight<T>(request: Promise<T>, { allowReauthCancel }: CheckOptions): Promise<T> {
    const count = allowReauthCancel === 'resend' ? 1 : 0;
    this.changesInFlight += count;
    return request.finally(() => (this.changesInFlight -= count));
  }

  /**
   * Prompts for the password if the session has expired and the request has `allowReauthCancel: 'resend'`. Returns true
   * if the customer has signed in again, so that the request can be resent.
   */
  async promptToResend(exchange: Exchange): Promise<boolean> {
    const { caller, options, response, token } = exchange;
    if (options.allowReauthCancel !== 'resend' || !saysSessionExpired(response)) return false;
    if (!isStillNeeded(exchange)) return false;
    track('request_reauth', exchange);
    return this.renewSession(caller, token);
  }

  /** See `HttpService.renewSession`. */
  async renewSession(
    { event }: Pick<Caller, 'event'>,
    token: string | undefined,
  ): Promise<boolean> {
    if (isCancelled(event)) return false;
    if (token !== this.session.authToken) return true;
    // Don't pass the bloc: after the sign-in, it would receive the whole event again, but only this request must be
    // resent.
    return new Promise((resolve) =>
      this.authenticationBloc.emitEvent(passwordPromptEvent({ event }, token, resolve)),
    );
  }

  /**
   * Handles a request that was refused because the session has expired. Returns the `report` function of the failure,
   * which opens the login page. With `allowReauthCancel: true`, prompts for the password at once instead, even if the
   * caller never calls `report`. That prompt doesn't open if the page was closed, unless `isChange` is set. Nothing opens
   * if the customer has cancelled a prompt, or if `promptToResend` has already handled the request.
   */
  handleExpiredSession(exchange: Exchange): () => void {
    this.expiredToken = exchange.token;
    const reaction = reactionTo(exchange);
    if (reaction === 'prompt' && isStillNeeded(exchange)) this.promptAndRetry(exchange);
    return () => {
      if (reaction === 'signOut') this.signOut(exchange);
    };
  }

  /**
   * Prompts for the password. After the sign-in, the caller's event is emitted again, unless that could cause a
   * duplicate.
   */
  private promptAndRetry(exchange: Exchange): void {
    const retryCaller = this.nonRetryable.callerForRetry(exchange.caller);
    this.authenticationBloc.emitEvent(passwordPromptEvent(retryCaller, exchange.token));
    track('request_reauth', exchange);
  }

  private signOut(exchange: Exchange): void {
    // Signing out would drop the change in flight, so prompt for the password instead.
    if (this.changesInFlight > 0) {
      this.promptAndRetry(exchange);
      return;
    }
    console.log('Logging out with preserved data');
    const retryCaller = this.nonRetryable.callerForRetry(exchange.caller);
    this.authenticationBloc.emitEvent(
      new AuthenticationEventLogout(true, exchange.token, retryCaller),
    );
    track('unauth_logout', exchange);
  }
}

/** Returns the event that prompts for the password after the back end has refused a request with `token`. */
export function passwordPromptEvent(
  { bloc, event }: Partial<Caller>,
  token: string | undefined,
  onReauthResult?: (hasSignedIn: boolean) => void,
): AuthenticationEventRequestReauth {
  const skipBiometricReauthentication = false;
  const allowReauthCancel = true;
  return new AuthenticationEventRequestReauth(
    event,
    bloc,
    skipBiometricReauthentication,
    allowReauthCancel,
    token,
    onReauthResult,
  );
}

/** False for a read whose page was closed: don't prompt for the password to load its data. */
const isStillNeeded = ({ caller: { bloc, event }, options }: Exchange): boolean =>
  options.isChange || bloc.canHandle?.(event) !== false;

function reactionTo({ caller, options }: Exchange): 'prompt' | 'signOut' | 'none' {
  // Don't prompt again if `promptToResend` has already done so for this request, or if the customer has cancelled the
  // prompt.
  if (options.allowReauthCancel === 'resend' || isCancelled(caller.event)) return 'none';
  return options.allowReauthCancel ? 'prompt' : 'signOut';
}

/** Logs the URL of a request that was refused with the HTTP status 401. */
function track(
  name: 'request_reauth' | 'unauth_logout',
  { options, response: { requestedUrl, status } }: Exchange,
): void {
  if (status !== 401 || requestedUrl === undefined) return;
  const requestUrl = redactUrl(requestedUrl, options.logRequestParams);
  HeapService.instance().track(name, { properties: () => ({ requestUrl }) });
}
