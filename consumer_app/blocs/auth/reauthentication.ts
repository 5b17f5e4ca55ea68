import { AuthService } from '../../services/auth_service';
import { afterFrame } from '../../shared/after_frame';
import { cancelEvents, isFromPreviousCustomer } from '../../shared/event_origin';
import { appPages } from '../../shared/navigation/app_pages';
import type { BlocEvent } from '../bloc_event_state_base';
import type { AuthenticationEventRequestReauth } from '../events/bloc_auth_event';
import { FailedRequests } from '../pieces/failed_requests';
import { AuthenticationState } from '../states/bloc_auth_state';

/**
 * The requests that wait for the password prompt. After the sign-in, the event that caused a request is emitted again.
 * A request with `onReauthResult` is instead resent by the code that sent it.
 */
class PendingRequests {
  private readonly events = new FailedRequests();
  private readonly listeners: ((hasSignedIn: boolean) => void)[] = [];

  add({ bloc, event, onReauthResult }: AuthenticationEventRequestReauth): void {
    this.events.add({ bloc, event });
    if (onReauthResult) this.listeners.push(onReauthResult);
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
 * Prompts for the password when the session has expired. Requests that are refused while the prompt is open wait for
 * the same prompt. After the sign-in, each of them is resent at most once. After "Cancel", or a sign-in by another
 * customer, all of them are dropped.
 */
export class Reauthentication {
  /** The requests that wait for the open password prompt. `undefined` while none is open. */
  private pendingRequests: PendingRequests | undefined;
  /** For each event, the expired session tokens of its refused requests. */
  private readonly refusals = new WeakMap<BlocEvent, Set<string>>();
  /**
   * Resolves once the latest sign-in has ended, and its result is published. `prompt` waits for this, so that it
   * doesn't start a second fingerprint check.
   */
  private signInPublished: Promise<void> | undefined;

  get isPrompting(): boolean {
    return this.pendingRequests !== undefined;
  }

  /**
   * Handles a request that was refused because the session has expired: the request waits until the customer has
   * entered the password. If they have already signed in again, resends the request at once, without a prompt.
   */
  async *prompt(request: AuthenticationEventRequestReauth): AsyncGenerator<AuthenticationState> {
    const { allowReauthCancel, bloc, event, onReauthResult, skipBiometricReauthentication, token } =
      request;
    // Drop a request of the previous customer. It arrives this late if an open order confirmation has postponed the
    // logout event that contains the request, see `SessionPages.keepOpen`.
    if (event && isFromPreviousCustomer(event)) {
      onReauthResult?.(false);
      return;
    }
    const isFirstRefusal = this.recordRefusal(request);
    if (token !== undefined && token !== AuthService.instance().authToken) {
      if (isFirstRefusal) resendAfterSignIn(request);
      return;
    }
    const pendingRequests = (this.pendingRequests ??= new PendingRequests());
    pendingRequests.add(request);
    // Wait for a sign-in in flight. If it succeeds, no prompt is needed.
    await this.signInPublished;
    if (this.pendingRequests !== pendingRequests) return;
    console.log(`reauth requested for event ${event?.constructor.name}`);
    yield new AuthenticationState({
      needsReauthenticating: true,
      event,
      bloc,
      skipBiometricReauthentication,
      allowCancelReauth: allowReauthCancel,
    });
  }

  /**
   * Waits for the result of `attempt`. If the customer has signed in, resends the waiting requests. If a sign-in by
   * face or fingerprint has failed while requests are waiting, opens the password prompt.
   */
  async *signIn(
    attempt: Promise<AuthenticationState | undefined>,
    { isByBiometrics }: { isByBiometrics: boolean },
  ): AsyncGenerator<AuthenticationState> {
    const previousId = AuthService.instance().customer?.id;
    let finish!: () => void;
    this.signInPublished = new Promise((resolve) => (finish = resolve));
    try {
      const state = await attempt;
      if (state?.isAuthenticated) yield* this.resume(previousId);
      else if (state) yield this.stateAfterFailure(state, isByBiometrics);
    } finally {
      finish();
    }
  }

  private async *resume(previousId: number | undefined): AsyncGenerator<AuthenticationState> {
    const { pendingRequests } = this;
    this.pendingRequests = this.signInPublished = undefined;
    yield new AuthenticationState({ isReauthenticated: true });
    if (AuthService.instance().customer?.id === previousId) {
      pendingRequests?.send();
      return;
    }
    // Another customer has signed in. Never send the previous customer's requests in the new session.
    pendingRequests?.drop();
    afterFrame(() => appPages().openAsOnlyPage('/shell', {}));
  }

  private stateAfterFailure(
    failure: AuthenticationState,
    isByBiometrics: boolean,
  ): AuthenticationState {
    const state = this.pendingRequests && isByBiometrics ? passwordPromptAfter(failure) : failure;
    // The sign-in returned no token, so this state opens the login page. Drop the waiting requests: the next sign-in
    // must not resend them.
    if (state.notAuthenticated) this.cancel();
    return state;
  }

  /**
   * Drops the requests that wait for the password, and cancels all queued changes. Otherwise they would be sent after
   * the next sign-in.
   */
  cancel(): void {
    cancelEvents();
    this.pendingRequests?.drop();
    this.pendingRequests = undefined;
    this.signInPublished = undefined;
  }

  /**
   * Returns true for the first request of an event that is refused with this token: the event must be emitted again
   * only once. Also true for each request with `onReauthResult`, which is resent without emitting its event.
   */
  private recordRefusal({
    event,
    onReauthResult,
    token,
  }: AuthenticationEventRequestReauth): boolean {
    if (onReauthResult || !event || token === undefined) return true;
    const tokens = this.refusals.get(event) ?? new Set();
    this.refusals.set(event, tokens);
    const isFirst = !tokens.has(token);
    tokens.add(token);
    return isFirst;
  }
}

/** Resends a refused request without a prompt. Its token has expired, but the customer has already signed in again. */
function resendAfterSignIn({
  bloc,
  event,
  onReauthResult,
}: AuthenticationEventRequestReauth): void {
  // Wait a frame before emitting the event again: some blocs ignore it while they are still handling it.
  if (event) afterFrame(() => bloc?.emitEvent(event));
  onReauthResult?.(true);
}

/** Returns the state that opens the password prompt after a failed sign-in by face or fingerprint. */
const passwordPromptAfter = (failure: AuthenticationState) => {
  const { allowCancelReauth, bloc, event, networkError, serverMessage } = failure;
  return new AuthenticationState({
    needsReauthenticating: true,
    skipBiometricReauthentication: true,
    allowCancelReauth,
    // Show no error if the back end has refused the stored password, for example after it was changed on another
    // device. Such a state has no `event`.
    ...(event && { bloc, event, networkError, serverMessage }),
  });
};
