import type { Caller, EventReceiver } from '../../blocs/bloc_event_state_base';
import {
  AuthenticationEventLogout,
  AuthenticationEventRequestReauth,
} from '../../blocs/events/bloc_auth_event';
import { isCancelled } from '../../shared/customer_guard';
import type { HttpResponse } from '../../shared/http_client';
import { HeapService } from '../heap_service';
import { hasExpiredSession } from './envelope_code';
import { redactUrl } from './redaction';
import type { CheckOptions } from './request_options';
import type { NonRetryableRequests } from './non_retryable_requests';

/**
 * Handles requests that fail because the session has expired. Depending on their option `allowReauthCancel`, the
 * request is resent, its event is emitted again, or the login page opens.
 */
export class SessionExpiry {
  /** The latest token that the back end has refused. */
  private expiredToken: string | undefined;
  /** The number of requests in flight with `allowReauthCancel: 'inPlace'`, such as changes. */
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
   * True if the request must not be sent: the customer has cancelled the password prompt since they caused the event.
   * This stops queued changes. While the session is expired, it also stops reads, which would open the prompt again, or
   * the login page.
   */
  isCancelled({ event }: Caller, { allowReauthCancel }: CheckOptions): boolean {
    return isCancelled(event) && (allowReauthCancel === 'inPlace' || this.isExpired);
  }

  /** Counts changes in flight. Until these are done, an expired session must not open the login page. */
  trackInFlight<T>(request: Promise<T>, { allowReauthCancel }: CheckOptions): Promise<T> {
    const count = allowReauthCancel === 'inPlace' ? 1 : 0;
    this.changesInFlight += count;
    return request.finally(() => (this.changesInFlight -= count));
  }

  /**
   * Prompts for the password if the session has expired and the request can be resent in place. True if the customer
   * has signed in again.
   */
  async reauthenticateFor(
    response: HttpResponse,
    caller: Caller,
    token: string | undefined,
    options: CheckOptions,
  ): Promise<boolean> {
    if (options.allowReauthCancel !== 'inPlace' || !hasExpiredSession(response)) return false;
    track('request_reauth', response, options);
    return this.reauthenticate(caller, token);
  }

  /**
   * Prompts for the password, unless the customer has signed in since `token` was refused. False if they cancel the
   * prompt.
   */
  async reauthenticate(
    { event }: Pick<Caller, 'event'>,
    token: string | undefined,
  ): Promise<boolean> {
    if (isCancelled(event)) return false;
    if (token !== this.session.authToken) return true;
    // Pass the event without its bloc. Otherwise, the whole event would be emitted again after the prompt.
    return new Promise((resolve) => this.promptForPassword({ event }, token, resolve));
  }

  /**
   * For requests that aren't resent in place. Either prompts for the password at once, or returns a function that opens
   * the login page. Does neither if the customer has already cancelled the prompt.
   */
  handleExpiredSession(
    response: HttpResponse,
    caller: Caller,
    token: string | undefined,
    options: CheckOptions,
  ): () => void {
    this.expiredToken = token;
    const { allowReauthCancel } = options;
    // The customer was already prompted, and has tapped "Cancel".
    if (allowReauthCancel === 'inPlace' || isCancelled(caller.event)) return () => {};
    const request = this.nonRetryable.repeatable(caller);
    const prompt = () => {
      this.promptForPassword(request, token);
      track('request_reauth', response, options);
    };
    if (allowReauthCancel) {
      prompt();
      return () => {};
    }
    return () => {
      // Signing out would drop the change in flight, so prompt for the password instead.
      if (this.changesInFlight > 0) {
        prompt();
        return;
      }
      console.log('Logging out with preserved data');
      this.authenticationBloc.emitEvent(new AuthenticationEventLogout(true, token, request));
      track('unauth_logout', response, options);
    };
  }

  private promptForPassword(
    { bloc, event }: Partial<Caller>,
    token: string | undefined,
    onAnswer?: (hasSignedIn: boolean) => void,
  ): void {
    this.authenticationBloc.emitEvent(
      new AuthenticationEventRequestReauth(event, bloc, false, true, token, onAnswer),
    );
  }
}

/** Logs which request found the session expired. Skips responses with another HTTP status than 401. */
function track(
  name: 'request_reauth' | 'unauth_logout',
  { requestedUrl, status }: HttpResponse,
  { logRequestParams }: CheckOptions,
): void {
  if (status !== 401 || requestedUrl === undefined) return;
  const requestUrl = redactUrl(requestedUrl, logRequestParams);
  HeapService.instance().track(name, { properties: () => ({ requestUrl }) });
}
