import { singleton } from '../shared/singletons';
import { AuthService } from '../services/auth_service';
import { HeapService } from '../services/heap_service';
import { passwordPromptEvent } from '../services/http/session_expiry';
import { BlocEventStateBase } from './bloc_event_state_base';
import { Reauthentication } from './auth/reauthentication';
import { SessionPages } from './auth/session_pages';
import {
  AuthenticationEventCancelReauth,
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
import { RequestSequence } from './pieces/request_sequence';
import { AuthenticationState } from './states/bloc_auth_state';

type SignIn = (isWanted: () => boolean) => Promise<AuthenticationState>;

/**
 * Returns the flags that show which sign-in is in flight. An error state needs them, too, if another request fails
 * during the sign-in. Without them, the "Login" button would become active again, and a second attempt could lock the
 * account.
 */
const signInProgress = (state = new AuthenticationState()) => {
  const { isAuthenticating, isFacebookAuthenticating } = state;
  const { isFacebookReauthenticating, isReauthenticating } = state;
  return {
    isAuthenticating,
    isFacebookAuthenticating,
    isFacebookReauthenticating,
    isReauthenticating,
  };
};

/**
 * Manages the session: sign-in, sign-out, and the password prompt. Also publishes the errors of failed requests, which
 * `useSessionReactions` and the login page show.
 */
export class AuthenticationBloc extends BlocEventStateBase<
  AuthenticationEvent,
  AuthenticationState
> {
  static readonly instance = singleton('app', () => new AuthenticationBloc());

  apiHostUrl: string | undefined;
  readonly pages = new SessionPages(this);
  private readonly reauthentication = new Reauthentication();
  private readonly attempts = new RequestSequence();

  protected async *eventHandler(event: AuthenticationEvent): AsyncGenerator<AuthenticationState> {
    const authService = AuthService.instance();
    this.apiHostUrl ??= await authService.getApiHostUrl();

    if (event instanceof AuthenticationEventLogin) {
      yield* this.logIn(event);
    } else if (event instanceof AuthenticationEventFacebookLogin) {
      yield* this.logInByFacebook(event);
    } else if (event instanceof AuthenticationEventRefreshAccessToken) {
      yield await authService.refreshAccessToken(event, this);
    } else if (event instanceof AuthenticationEventSubmitReauth) {
      yield* this.reauthenticate(event);
    } else if (event instanceof AuthenticationEventSubmitFacebookReauth) {
      yield* this.reauthenticateByFacebook(event);
    } else if (event instanceof AuthenticationEventLogout) {
      yield* this.logOut(event);
    } else if (event instanceof AuthenticationEventRequestReauth) {
      if (!this.pages.hasSessionEnded) yield* this.reauthentication.prompt(event);
      else event.onReauthResult?.(false);
    } else if (event instanceof AuthenticationEventCancelReauth) {
      this.cancelSignIn();
    } else if (event instanceof AuthenticationEventCheckStatus) {
      yield* this.checkStatus();
    } else if (event instanceof AuthenticationEventCheckVersion) {
      yield* this.checkVersion(event);
    } else if (event instanceof AuthenticationEventNetworkError) {
      yield this.errorState(event);
    } else if (event instanceof AuthenticationEventUpdatePushToken) {
      void authService.registerPushToken(event.pushToken, { event, bloc: this });
    } else if (event instanceof AuthenticationEventChangeEndpoint) {
      yield* this.changeEndpoint(event);
    } else event satisfies never;
  }

  protected override failureState(event: AuthenticationEvent): AuthenticationState {
    const isLaunch = event instanceof AuthenticationEventCheckStatus;
    return new AuthenticationState(isLaunch ? { notAuthenticated: true } : { networkError: '' });
  }

  private async *logIn(event: AuthenticationEventLogin) {
    yield new AuthenticationState({ isAuthenticating: true });
    const { emailAddress: customerEmail, password } = event;
    yield* this.finishLogin('login_with_account', (isWanted) =>
      AuthService.instance().login(password, event, this, { customerEmail, isWanted }),
    );
  }

  private async *logInByFacebook(event: AuthenticationEventFacebookLogin) {
    yield new AuthenticationState({ isFacebookAuthenticating: true });
    yield* this.finishLogin('login_with_facebook', (isWanted) =>
      AuthService.instance().facebookLogin(event, this, { isWanted }),
    );
  }

  private async *finishLogin(analyticsEvent: string, signIn: SignIn) {
    const state = await this.attempt(signIn);
    if (state?.isAuthenticated) this.afterSignIn(analyticsEvent);
    if (state) yield state;
  }

  private async *reauthenticate(event: AuthenticationEventSubmitReauth) {
    const { allowCancelReauth, emailAddress, password, savePassword } = event;
    yield new AuthenticationState({ isReauthenticating: true, allowCancelReauth });
    const options = { allowCancelReauth, customerEmail: emailAddress, savePassword };
    const attempt = this.attempt((isWanted) =>
      AuthService.instance().login(password, event, this, { ...options, isWanted }),
    );
    // `savePassword` is true only for sign-ins by face or fingerprint.
    yield* this.reauthentication.signIn(attempt, { isByBiometrics: savePassword });
  }

  private async *reauthenticateByFacebook(event: AuthenticationEventSubmitFacebookReauth) {
    const { allowCancelReauth } = event;
    yield new AuthenticationState({ isFacebookReauthenticating: true, allowCancelReauth });
    const attempt = this.attempt((isWanted) =>
      AuthService.instance().facebookLogin(event, this, { isWanted }),
    );
    yield* this.reauthentication.signIn(attempt, { isByBiometrics: false });
  }

  /** Runs a sign-in. Returns `undefined` if it was cancelled, or if a newer sign-in has begun. */
  private async attempt(signIn: SignIn): Promise<AuthenticationState | undefined> {
    const { isLatest } = this.attempts.begin();
    const state = await signIn(isLatest);
    return isLatest() ? state : undefined;
  }

  /** Cancels the sign-in in flight, and all requests that wait for a sign-in. */
  private cancelSignIn(): void {
    this.attempts.invalidate();
    this.reauthentication.cancel();
  }

  private afterSignIn(eventName?: string): void {
    if (eventName) HeapService.instance().track(eventName);
    this.emitEvent(new AuthenticationEventCheckVersion());
    HeapBloc.instance().emitEvent(new HeapEventSetNewExisting());
  }

  private async *logOut(event: AuthenticationEventLogout) {
    const { preserveData, request, token } = event;
    const authService = AuthService.instance();
    if (token !== undefined) {
      if (this.pages.hasSessionEnded || this.pages.postponeLogout(event)) return;
      // Don't end the session if the customer has already signed in again, or is being prompted for the password.
      // Resend the refused request instead.
      if (token !== authService.authToken || this.reauthentication.isPrompting) {
        yield* this.reauthentication.prompt(passwordPromptEvent(request, token));
        return;
      }
    }
    this.cancelSignIn();
    if (preserveData) authService.expireSession();
    else await authService.logout();
    yield new AuthenticationState({ notAuthenticated: true, needsReauthenticating: preserveData });
  }

  private async *checkStatus() {
    const isAuthenticated = await AuthService.instance().checkAlreadyLoggedIn();
    yield new AuthenticationState({ isAuthenticated, notAuthenticated: !isAuthenticated });
    if (isAuthenticated) this.afterSignIn();
  }

  private async *checkVersion(event: AuthenticationEventCheckVersion) {
    const validation = await AuthService.instance().checkVersionIsValid({ event, bloc: this });
    if (validation.isOld) {
      yield new AuthenticationState({ isAuthenticated: true, showUpdateWarning: validation });
    }
  }

  private errorState(event: AuthenticationEventNetworkError): AuthenticationState {
    const { error, request, responseCode, serverMessage } = event;
    const text = serverMessage ? { serverMessage: error } : { networkError: error };
    const signIn = signInProgress(this.currentState);
    return new AuthenticationState({ ...signIn, ...text, ...request, responseCode });
  }

  private async *changeEndpoint({ url }: AuthenticationEventChangeEndpoint) {
    if (url === undefined) {
      console.log('change endpoint url is null');
      return;
    }
    this.cancelSignIn();
    AuthService.instance().setApiHostUrl(url);
    this.apiHostUrl = url;
    yield new AuthenticationState({ notAuthenticated: true });
  }
}
