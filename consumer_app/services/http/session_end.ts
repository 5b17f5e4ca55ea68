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
import type { NonRetryableRequests } from './single_requests';

/**
 * Handles requests that were refused because the session has expired. Depending on `allowReauthCancel`, the request is resent
 * after the password prompt, or its event is emitted again, or the login page opens.
 */
export class SessionEnd {
  private expiredToken: string | undefined;
  /** The requests in flight with `allowReauthCancel: 'inPlace'`. */
  private changesInFlight = 0;

  constructor(
    private readonly authenticationBloc: EventReceiver,
    private readonly session: { readonly authToken: string | undefined },
    private readonly nonRetryable: NonRetryableRequests,
  ) {}

  /** True if the back end has refused the current token. */
  get isKnown(): boolean {
    const { authToken } = this.session;
    return authToken !== undefined && authToken === this.expiredToken;
  }

  /**
   * True if the customer has tapped "Cancel" in the password prompt since they caused the event. A queued change is then never
   * sent, and nothing is read as long as the session has ended: the prompt would open again, or the login page.
   */
  isCancelled({ event }: Caller, { allowReauthCancel }: CheckOptions): boolean {
    return isCancelled(event) && (allowReauthCancel === 'inPlace' || this.isKnown);
  }

  /** Tracks changes in flight, see `handleExpiredSession`. */
  follow<T>(request: Promise<T>, { allowReauthCancel }: CheckOptions): Promise<T> {
    const count = allowReauthCancel === 'inPlace' ? 1 : 0;
    this.changesInFlight += count;
    return request.finally(() => (this.changesInFlight -= count));
  }

  /** True if the request can be resent, now that the customer has signed in again. */
  async isRenewedFor(
    reply: HttpResponse,
    caller: Caller,
    token: string | undefined,
    options: CheckOptions,
  ): Promise<boolean> {
    if (options.allowReauthCancel !== 'inPlace' || !hasExpiredSession(reply)) return false;
    track('request_reauth', reply, options);
    return this.isRenewed(caller, token);
  }

  /** Prompts for the password, unless the customer has signed in since this token was refused. False after "Cancel". */
  async isRenewed({ event }: Pick<Caller, 'event'>, token: string | undefined): Promise<boolean> {
    if (isCancelled(event)) return false;
    if (token !== this.session.authToken) return true;
    // The prompt gets no bloc, which would emit the whole event again.
    return new Promise((resolve) => this.promptForPassword({ event }, token, resolve));
  }

  /** For a request that is not resent. Returns what opens the login page, if that is still due. */
  handleExpiredSession(
    reply: HttpResponse,
    caller: Caller,
    token: string | undefined,
    options: CheckOptions,
  ): () => void {
    this.expiredToken = token;
    const { allowReauthCancel } = options;
    // They were prompted already, and tapped "Cancel".
    if (allowReauthCancel === 'inPlace' || isCancelled(caller.event)) return () => {};
    const request = this.nonRetryable.repeatable(caller);
    const prompt = () => {
      this.promptForPassword(request, token);
      track('request_reauth', reply, options);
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
      track('unauth_logout', reply, options);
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

/** Tells analytics which request has found the session ended, unless only its envelope says so. */
function track(
  name: 'request_reauth' | 'unauth_logout',
  { requestAddress, status }: HttpResponse,
  { logRequestParams }: CheckOptions,
): void {
  if (status !== 401 || requestAddress === undefined) return;
  const requestUrl = redactUrl(requestAddress, logRequestParams);
  HeapService.instance().track(name, { properties: () => ({ requestUrl }) });
}
