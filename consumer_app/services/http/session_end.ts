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
import type { CheckOptions } from './response_checks';
import type { NonRetryableRequests } from './single_requests';

/**
 * What becomes of requests that find the session ended. Some wait until the customer has given their password in place,
 * and go on by themselves after it. For others their event is sent again then, and the rest lead to the login page.
 */
export class SessionEnd {
  /** Of a session that turned out to have ended, though the customer was not sent to the login page. */
  private expiredToken: string | undefined;
  /** The requests on their way that wait for the password in place. */
  private patientRequests = 0;

  constructor(
    private readonly authenticationBloc: EventReceiver,
    private readonly session: { readonly authToken: string | undefined },
    private readonly nonRetryableRequests: NonRetryableRequests,
  ) {}

  /** Whether a quiet request has found out that the session has ended. */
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

  /** While a change is on its way, whatever else finds the session ended asks for the password, too. */
  follow<T>(request: Promise<T>, { allowReauthCancel }: CheckOptions): Promise<T> {
    const count = allowReauthCancel === 'inPlace' ? 1 : 0;
    this.patientRequests += count;
    return request.finally(() => (this.patientRequests -= count));
  }

  /** Whether a request was refused since its session had ended, and can be sent again now. */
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

  /** Whether the customer has signed in again since this token was refused, or does so now. */
  async isRenewed({ event }: Pick<Caller, 'event'>, token: string | undefined): Promise<boolean> {
    if (isCancelled(event)) return false;
    if (token !== this.session.authToken) return true;
    // Without its bloc, so that only the request is sent again, and not the whole event.
    return new Promise((resolve) => this.ask({ event }, token, resolve));
  }

  /** For a request that is not to be sent again by itself. */
  handleExpiredSession(
    reply: HttpResponse,
    caller: Caller,
    token: string | undefined,
    options: CheckOptions,
  ): void {
    const { allowReauthCancel, onFailure } = options;
    const isSilent = onFailure?.('sessionExpired') === false;
    // The next request that somebody waits for will meet it, too. In place they were asked, and gave no password.
    if (
      allowReauthCancel === 'inPlace' ||
      (isSilent && !allowReauthCancel) ||
      isCancelled(caller.event)
    ) {
      this.expiredToken = token;
      return;
    }
    const request = this.nonRetryableRequests.repeatable(caller);
    // The login page would take away the question about what the customer is just changing.
    if (allowReauthCancel || this.patientRequests > 0) {
      this.ask(request, token);
      track('request_reauth', reply, options);
    } else {
      console.log('Logging out with preserved data');
      this.authenticationBloc.emitEvent(new AuthenticationEventLogout(true, token, request));
      track('unauth_logout', reply, options);
    }
  }

  private ask(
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
