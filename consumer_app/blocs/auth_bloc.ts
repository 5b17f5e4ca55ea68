import { afterFrame } from '../shared/after_frame';
import { appPages } from '../shared/navigation/app_pages';
import { singleton } from '../shared/singletons';
import { AuthService } from '../services/auth_service';
import { HeapService } from '../services/heap_service';
import { BlocEventStateBase } from './bloc_event_state_base';
import type { BlocEvent } from './bloc_event_state_base';
import {
  AuthenticationEventChangeEndpoint,
  AuthenticationEventCheckStatus,
  AuthenticationEventCheckVersion,
  AuthenticationEventFacebookLogin,
  AuthenticationEventLogin,
  AuthenticationEventLogout,
  AuthenticationEventNetworkError,
  AuthenticationEventRefreshAccessToken,
  AuthenticationEventRequestReauth,
  AuthenticationEventSubmitFacebookReauth,
  AuthenticationEventSubmitReauth,
  AuthenticationEventUpdatePushToken,
} from './events/bloc_auth_event';
import type { AuthenticationEvent } from './events/bloc_auth_event';
import { HeapEventSetNewExisting } from './events/bloc_heap_event';
import { HeapBloc } from './heap_bloc';
import { AuthenticationState } from './states/bloc_auth_state';

type ReauthEvent = AuthenticationEventSubmitReauth | AuthenticationEventSubmitFacebookReauth;

/**
 * The one bloc of the session. Pages and the back-end client tell it what happened; the shell and
 * the login page act on its states.
 */
export class AuthenticationBloc extends BlocEventStateBase<
  AuthenticationEvent,
  AuthenticationState
> {
  static readonly instance = singleton('app', () => new AuthenticationBloc());

  apiHostUrl: string | undefined;
  private lastRoutedState: AuthenticationState | undefined;
  private initialRouteDone = false;
  /** How many attempts at signing in again are running for a failed request. */
  private readonly attempts = new Map<BlocEvent, number>();

  protected async *eventHandler(event: AuthenticationEvent): AsyncGenerator<AuthenticationState> {
    const authService = AuthService.instance();
    this.apiHostUrl ??= await authService.getApiHostUrl();

    if (event instanceof AuthenticationEventLogin) {
      yield new AuthenticationState({ isAuthenticating: true });
      const { emailAddress, password } = event;
      const options = { customerEmail: emailAddress };
      const state = await authService.login(password, event, this, options);
      if (state.isAuthenticated) this.afterSignIn('login_with_account');
      yield state;
    } else if (event instanceof AuthenticationEventFacebookLogin) {
      yield new AuthenticationState({ isFacebookAuthenticating: true });
      const state = await authService.facebookLogin(event, this);
      if (state.isAuthenticated) this.afterSignIn('login_with_facebook');
      yield state;
    } else if (event instanceof AuthenticationEventRefreshAccessToken) {
      yield await authService.refreshAccessToken(event, this);
    } else if (event instanceof AuthenticationEventSubmitReauth) {
      const { allowCancelReauth, emailAddress, password, savePassword } = event;
      yield new AuthenticationState({ isReauthenticating: true, allowCancelReauth });
      const options = { allowCancelReauth, customerEmail: emailAddress, savePassword };
      yield* this.reauthenticate(event, () => authService.login(password, event, this, options));
    } else if (event instanceof AuthenticationEventSubmitFacebookReauth) {
      const { allowCancelReauth } = event;
      yield new AuthenticationState({ isFacebookReauthenticating: true, allowCancelReauth });
      yield* this.reauthenticate(event, () => authService.facebookLogin(event, this));
    } else if (event instanceof AuthenticationEventLogout) {
      const { preserveData, token } = event;
      // A request that failed with an older token says nothing about the present session.
      if (token !== undefined && token !== authService.authToken) return;
      if (!preserveData) await authService.logout();
      yield new AuthenticationState({
        notAuthenticated: true,
        needsReauthenticating: preserveData,
      });
    } else if (event instanceof AuthenticationEventRequestReauth) {
      console.log(`reauth requested for event ${event.event?.constructor.name}`);
      yield new AuthenticationState({
        needsReauthenticating: true,
        event: event.event,
        bloc: event.bloc,
        skipBiometricReauthentication: event.skipBiometricReauthentication,
        allowCancelReauth: event.allowReauthCancel,
      });
    } else if (event instanceof AuthenticationEventCheckStatus) {
      const isAuthenticated = await authService.checkAlreadyLoggedIn();
      yield new AuthenticationState({ isAuthenticated, notAuthenticated: !isAuthenticated });
      if (isAuthenticated) this.afterSignIn();
    } else if (event instanceof AuthenticationEventCheckVersion) {
      const validation = await authService.checkVersionIsValid({ event, bloc: this });
      if (validation.isOld) {
        yield new AuthenticationState({ isAuthenticated: true, showUpdateWarning: validation });
      }
    } else if (event instanceof AuthenticationEventNetworkError) {
      const { error, request, responseCode, serverMessage } = event;
      const text = serverMessage ? { serverMessage: error } : { networkError: error };
      yield new AuthenticationState({ ...text, ...request, responseCode });
    } else if (event instanceof AuthenticationEventUpdatePushToken) {
      void authService.registerPushToken(event.pushToken, { event, bloc: this });
    } else if (event instanceof AuthenticationEventChangeEndpoint) {
      if (event.url === undefined) {
        console.log('change endpoint url is null');
        return;
      }
      authService.setApiHostUrl(event.url);
      this.apiHostUrl = event.url;
      yield new AuthenticationState({ notAuthenticated: true });
    } else event satisfies never;
  }

  protected override failureState(event: AuthenticationEvent): AuthenticationState {
    const startsTheApp = event instanceof AuthenticationEventCheckStatus;
    return new AuthenticationState(
      startsTheApp ? { notAuthenticated: true } : { networkError: '' },
    );
  }

  /** The decision page's way to the first page of this run. */
  checkForInitialPageRoute(state: AuthenticationState): void {
    if (this.lastRoutedState?.isAuthenticated) return;
    this.lastRoutedState = state;
    if (state.isAuthenticated && !this.initialRouteDone) {
      this.initialRouteDone = true;
      afterFrame(() => void this.navigateToInitialAuthenticatedPage({ animate: true }));
    } else if (state.notAuthenticated) {
      afterFrame(() => appPages().openAlone('/animated_splash'));
    }
  }

  /** Opens the page that a state asks for, at most once for each state. */
  checkForPageRoute(state: AuthenticationState, usedBiometrics: boolean): void {
    if (state === this.lastRoutedState) return;
    this.lastRoutedState = state;
    if (state.isAuthenticated || state.isReauthenticated) {
      afterFrame(() => void this.navigateToInitialAuthenticatedPage({ usedBiometrics }));
    } else if (state.notAuthenticated) {
      afterFrame(() => appPages().openAlone('/splash'));
    }
  }

  async navigateToInitialAuthenticatedPage(
    options: { animate?: boolean; usedBiometrics?: boolean } = {},
  ): Promise<void> {
    const { animate = false, usedBiometrics = false } = options;
    const event = new AuthenticationEventRefreshAccessToken(usedBiometrics);
    const state = await AuthService.instance().refreshAccessToken(event, this);
    if (state.isAuthenticated) appPages().openAlone('/shell', { animate });
    else appPages().openAlone('/login');
  }

  private afterSignIn(eventName?: string): void {
    if (eventName) HeapService.instance().track(eventName);
    this.emitEvent(new AuthenticationEventCheckVersion());
    HeapBloc.instance().emitEvent(new HeapEventSetNewExisting());
  }

  private async *reauthenticate(
    attempt: ReauthEvent,
    signIn: () => Promise<AuthenticationState>,
  ): AsyncGenerator<AuthenticationState> {
    const { event, bloc } = attempt;
    const formerId = AuthService.instance().customer?.id;
    if (event) this.attempts.set(event, (this.attempts.get(event) ?? 0) + 1);
    const state = await signIn();
    const running = event ? this.attempts.get(event) : 1;
    if (event && running) {
      // The first success answers the customer's request, whatever else is still running for it.
      if (state.isAuthenticated || running === 1) this.attempts.delete(event);
      else this.attempts.set(event, running - 1);
    }
    if (!state.isAuthenticated) {
      yield refusesKeptPassword(attempt, state) ? askForPassword(attempt, state) : state;
      return;
    }
    yield new AuthenticationState({ isReauthenticated: true });
    if (AuthService.instance().customer?.id !== formerId) {
      // What the former customer asked for must not be done in this one's name.
      afterFrame(() => appPages().openAlone('/shell', {}));
    } else if (event && running) bloc?.emitEvent(event);
  }
}

/** Only a sign-in by face or fingerprint saves the password: it is the one that was kept. */
const refusesKeptPassword = (attempt: ReauthEvent, { event, serverMessage }: AuthenticationState) =>
  attempt instanceof AuthenticationEventSubmitReauth &&
  attempt.savePassword &&
  serverMessage !== undefined &&
  event === undefined;

/** The password was changed elsewhere: the customer types the new one, and the request goes on. */
const askForPassword = (
  { allowCancelReauth, bloc, event }: ReauthEvent,
  { serverMessage }: AuthenticationState,
) =>
  new AuthenticationState({
    needsReauthenticating: true,
    skipBiometricReauthentication: true,
    allowCancelReauth,
    serverMessage,
    event,
    bloc,
  });
