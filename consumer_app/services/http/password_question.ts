import type { Caller, EventReceiver } from '../../blocs/bloc_event_state_base';
import { AuthenticationEventRequestReauth } from '../../blocs/events/bloc_auth_event';
import type { HttpReply } from '../../shared/http_client';
import { wasWithin } from '../../shared/was_within';
import { hasExpiredSession } from './envelope_code';
import type { CheckOptions } from './reply_checks';
import { trackSessionEnd } from './track_session_end';

/** Sooner than the next tap. */
const atOnce = 500;

/** For requests that wait for the password where the session has ended, and go on by themselves after it. */
export class PasswordQuestion {
  private givenUp: { readonly token: string | undefined; readonly time: number } | undefined;

  constructor(
    private readonly authenticationBloc: EventReceiver,
    private readonly session: { readonly authToken: string | undefined },
  ) {}

  /**
   * Whatever is sent right after the customer has given up had waited for its turn, or the app reads by itself what holds
   * now. It would bring the same question again, or the login page.
   */
  get wasJustGivenUp(): boolean {
    const { givenUp } = this;
    return givenUp?.token === this.session.authToken && wasWithin(atOnce, givenUp?.time);
  }

  /** Whether a request was refused since its session had ended, and can be sent again now. */
  async isAnsweredFor(
    reply: HttpReply,
    caller: Caller,
    token: string | undefined,
    { allowReauthCancel, logRequestParams }: CheckOptions,
  ): Promise<boolean> {
    if (allowReauthCancel !== 'inPlace' || !hasExpiredSession(reply)) return false;
    const { requestAddress, status } = reply;
    if (status === 401) trackSessionEnd('request_reauth', requestAddress, logRequestParams);
    return this.isAnswered(caller, token);
  }

  /** Whether the customer has signed in again since this token was refused, or does so now. */
  async isAnswered({ event }: Caller, token: string | undefined): Promise<boolean> {
    if (token !== this.session.authToken) return true;
    const isAnswered = await new Promise<boolean>((resolve) => {
      const bloc = { emitEvent: () => resolve(true), dropEvent: () => resolve(false) };
      this.authenticationBloc.emitEvent(
        new AuthenticationEventRequestReauth(event, bloc, false, true, token),
      );
    });
    if (!isAnswered) this.givenUp = { token, time: Date.now() };
    return isAnswered;
  }
}
