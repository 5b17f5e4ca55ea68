import { AuthService } from '../../services/auth_service';
import { afterFrame } from '../../shared/after_frame';
import { cancelEvents, isFromPreviousCustomer } from '../../shared/customer_guard';
import { appPages } from '../../shared/navigation/app_pages';
import type { BlocEvent } from '../bloc_event_state_base';
import type { AuthenticationEventRequestReauth } from '../events/bloc_auth_event';
import { FailedRequests } from '../pieces/failed_requests';
import { AuthenticationState } from '../states/bloc_auth_state';

/** The events to emit again after the sign-in, and the requests that wait for its result. */
class Waiting {
  private readonly events = new FailedRequests();
  private readonly listeners: ((hasSignedIn: boolean) => void)[] = [];

  add({ bloc, event, onAnswer }: AuthenticationEventRequestReauth): void {
    this.events.add({ bloc, event });
    if (onAnswer) this.listeners.push(onAnswer);
  }

  send(): void {
    this.events.send();
    for (const listener of this.listeners) listener(true);
  }

  drop(): void {
    for (const listener of this.listeners) listener(false);
  }
}

/**
 * Asks for the password when the session has expired, and keeps every request that met this until the
 * customer has signed in again or given up.
 */
export class Reauthentication {
  /** What waits for the password. `undefined` while no prompt is open. */
  private waiting: Waiting | undefined;
  /** The tokens that each event was refused with. */
  private readonly refusals = new WeakMap<BlocEvent, Set<string>>();
  private attempt: Promise<unknown> | undefined;

  get isAsking(): boolean {
    return this.waiting !== undefined;
  }

  async *ask(request: AuthenticationEventRequestReauth): AsyncGenerator<AuthenticationState> {
    const { allowReauthCancel, bloc, event, onAnswer, skipBiometricReauthentication, token } =
      request;
    // The end of a session can wait for so long that somebody else has signed in.
    if (event && isFromPreviousCustomer(event)) {
      onAnswer?.(false);
      return;
    }
    const isFirstRefusal = this.isFirstRefusal(onAnswer ? undefined : event, token);
    if (token !== undefined && token !== AuthService.instance().authToken) {
      // The customer has signed in since this request began. When another request of the same event
      // was refused before, the event has been sent again already.
      // Its bloc first has to learn that nothing came of the request, or it may ignore another one.
      if (event && isFirstRefusal) afterFrame(() => bloc?.emitEvent(event));
      onAnswer?.(true);
      return;
    }
    const waiting = (this.waiting ??= new Waiting());
    waiting.add(request);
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
      const next = waiting && !hasDialog ? askForPassword(state) : state;
      // The login page opens. A sign-in there must not send what has waited here.
      if (next.notAuthenticated) this.giveUp();
      yield next;
      return;
    }
    this.waiting = this.attempt = undefined;
    yield new AuthenticationState({ isReauthenticated: true });
    if (AuthService.instance().customer?.id === formerId) {
      waiting?.send();
      return;
    }
    // What a former customer asked for must not be done in this one's name.
    waiting?.drop();
    afterFrame(() => appPages().openAlone('/shell', {}));
  }

  /** Drops what has waited so far, and all else that was requested before: whoever signs in next, nothing of it is sent. */
  giveUp(): void {
    cancelEvents();
    this.waiting?.drop();
    this.waiting = undefined;
    this.attempt = undefined;
  }

  private isFirstRefusal(event: BlocEvent | undefined, token: string | undefined): boolean {
    if (!event || token === undefined) return true;
    const tokens = this.refusals.get(event) ?? new Set();
    this.refusals.set(event, tokens);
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
