import { AuthService } from '../../services/auth_service';
import { afterFrame } from '../../shared/after_frame';
import { cancelEvents, isFromPreviousCustomer } from '../../shared/event_origin';
import { appPages } from '../../shared/navigation/app_pages';
import type { BlocEvent } from '../bloc_event_state_base';
import type { AuthenticationEventRequestReauth } from '../events/bloc_auth_event';
import { FailedRequests } from '../pieces/failed_requests';
import { AuthenticationState } from '../states/bloc_auth_state';

/**
 * The requests that wait for the password prompt. After the sign-in, a request with `onReauthResult` is resent by the
 * code that sent it. For all others, the event that caused the request is emitted again.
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
 * the same prompt. Once the customer has signed in, each of them is resent exactly once. After "Cancel", or if another
 * customer signs in, none is.
 */
export class Reauthentication {
  /** The requests that wait for the open password prompt. `undefined` while none is open. */
  private pendingRequests: PendingRequests | undefined;
  /** For each event, the expired session tokens with which the back end has refused its requests. */
  private readonly refusals = new WeakMap<BlocEvent, Set<string>>();
  /**
   * Resolves once the result of the latest sign-in is published. `prompt` waits for this, so as not to start a second
   * fingerprint check.
   */
  private signInPublished: Promise<void> | undefined;

  get isPrompting(): boolean {
    return this.pendingRequests !== undefined;
  }

  async *prompt(request: AuthenticationEventRequestReauth): AsyncGenerator<AuthenticationState> {
    const { allowReauthCancel, bloc, event, onReauthResult, skipBiometricReauthentication, token } =
      request;
    // Drop the request if another customer has signed in after it was sent. The refusal can arrive after that sign-in,
    // or be handled only when an order confirmation is closed, see `SessionPages.keepOpen`.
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
   * Waits for the sign-in, then resends the waiting requests. If a sign-in by face or fingerprint fails, opens the
   * password prompt.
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
    // The login page opens. Drop the waiting requests, so that the next sign-in doesn't resend them.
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
   * Returns false if another request of the same event was already refused with this token: the event must be emitted
   * again only once. Always returns true for requests with `onReauthResult`, which are resent without emitting their
   * event.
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

/**
 * Resends a request that was refused because of an old token. The customer has already signed in again, so no prompt is
 * needed.
 */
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
    // If `event` is missing, the back end has refused the stored password, for example after it was changed on another
    // device. Then show no error.
    ...(event && { bloc, event, networkError, serverMessage }),
  });
};
