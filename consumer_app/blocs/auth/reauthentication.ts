import { AuthService } from '../../services/auth_service';
import { afterFrame } from '../../shared/after_frame';
import { isFromPreviousCustomer } from '../../shared/customer_guard';
import { appPages } from '../../shared/navigation/app_pages';
import type { AuthenticationEventRequestReauth } from '../events/bloc_auth_event';
import { FailedRequests } from '../pieces/failed_requests';
import { AuthenticationState } from '../states/bloc_auth_state';

/**
 * Asks for the password when the session has expired, and keeps every request that met this until the
 * customer has signed in again or given up.
 */
export class Reauthentication {
  /** The requests that the present question is about. None while nothing is asked. */
  private waiting: FailedRequests | undefined;
  /** The tokens that each event was refused with, or each request that waits by itself. */
  private readonly refusals = new WeakMap<object, Set<string>>();
  private attempt: Promise<unknown> | undefined;

  get isAsking(): boolean {
    return this.waiting !== undefined;
  }

  async *ask(request: AuthenticationEventRequestReauth): AsyncGenerator<AuthenticationState> {
    const { allowReauthCancel, bloc, event, skipBiometricReauthentication, token } = request;
    // The end of a session can wait for so long that somebody else has signed in.
    if (event && isFromPreviousCustomer(event)) {
      bloc?.dropEvent?.(event);
      return;
    }
    const isFirstRefusal = this.isFirstRefusal(bloc?.dropEvent ? bloc : event, token);
    if (token !== undefined && token !== AuthService.instance().authToken) {
      // The customer has signed in since this request began. When another request of the same event
      // was refused before, the event has been sent again already.
      // Its bloc first has to learn that nothing came of the request, or it may ignore another one.
      if (event && isFirstRefusal) afterFrame(() => bloc?.emitEvent(event));
      return;
    }
    const waiting = (this.waiting ??= new FailedRequests());
    waiting.add({ bloc, event });
    await this.attempt;
    if (this.waiting !== waiting) return;
    console.log(`reauth requested for event ${event?.constructor.name}`);
    yield new AuthenticationState({
      needsReauthenticating: true,
      event,
      bloc,
      skipBiometricReauthentication,
      allowCancelReauth: allowReauthCancel,
    });
  }

  /** `hasDialog` is false for a sign-in by face or fingerprint. */
  async *signIn(
    attempt: Promise<AuthenticationState | undefined>,
    { hasDialog }: { hasDialog: boolean },
  ): AsyncGenerator<AuthenticationState> {
    const formerId = AuthService.instance().customer?.id;
    this.attempt = attempt.catch(() => {});
    const state = await attempt;
    if (!state) return;
    const { waiting } = this;
    if (!state.isAuthenticated) {
      yield waiting && !hasDialog ? askForPassword(state) : state;
      return;
    }
    this.waiting = this.attempt = undefined;
    yield new AuthenticationState({ isReauthenticated: true });
    if (AuthService.instance().customer?.id === formerId) {
      waiting?.send();
      return;
    }
    // What a former customer asked for must not be done in this one's name.
    waiting?.giveUp();
    afterFrame(() => appPages().openAlone('/shell', {}));
  }

  /** What has waited so far is not sent any more, whoever signs in next. */
  giveUp(): void {
    this.waiting?.giveUp();
    this.waiting = undefined;
    this.attempt = undefined;
  }

  private isFirstRefusal(refused: object | undefined, token: string | undefined): boolean {
    if (!refused || token === undefined) return true;
    const tokens = this.refusals.get(refused) ?? new Set();
    this.refusals.set(refused, tokens);
    const isFirst = !tokens.has(token);
    tokens.add(token);
    return isFirst;
  }
}

/**
 * The device has recognised the customer, but the sign-in failed. When the kept password was refused, it
 * was changed elsewhere: the question for the new one says enough.
 */
const askForPassword = (failure: AuthenticationState) => {
  const { allowCancelReauth, bloc, event, networkError, serverMessage } = failure;
  return new AuthenticationState({
    needsReauthenticating: true,
    skipBiometricReauthentication: true,
    allowCancelReauth,
    ...(event && { bloc, event, networkError, serverMessage }),
  });
};
