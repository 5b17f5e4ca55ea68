import type { AppConfig } from '../../app_config';
import type { BlocEvent, EventReceiver } from '../../blocs/bloc_event_state_base';
import type { AuthenticationEventRefreshAccessToken } from '../../blocs/events/bloc_auth_event';
import { AuthenticationState } from '../../blocs/states/bloc_auth_state';
import { WallPostOrder } from '../../model/wall_posts/wall_post_order';
import { facebookLogin } from '../../platform/facebook_login';
import type { CustomFacebookLoginResult } from '../../platform/facebook_login';
import { parseDateText, utcText } from '../../shared/date_text';
import { withTimeLimit } from '../../shared/http_client';
import type { HttpClient, HttpResponse } from '../../shared/http_client';
import { isWithinLast } from '../../shared/is_within_last';
import { queryText } from '../../shared/url';
import { HeapService } from '../heap_service';
import { HttpService } from '../http_service';
import { parseLoginResponse } from './login_response';
import { StoredSession } from './stored_session';

const formTimeLimit = 30_000;
const refreshTimeLimit = 10_000;
const dayLength = 86_400_000;
const daysBetweenRefreshes = 10;

interface AuthResponseOptions {
  readonly allowCancelReauth?: boolean;
  /** Set to keep sign-in by face or fingerprint enabled, together with the stored password that it needs. */
  readonly biometricsEnabled?: boolean;
  readonly didAuthViaFacebook?: boolean | undefined;
  /** The customer's password, to store for later sign-ins by face or fingerprint. */
  readonly password?: string;
}

interface SignInOptions {
  /**
   * Called when the response arrives. Return false to drop the response, for example after the sign-in was cancelled.
   */
  readonly isWanted?: () => boolean;
}

/** Signs customers in, stores their session, and renews its token. */
export abstract class SignIn extends StoredSession {
  protected constructor(
    config: AppConfig,
    private readonly client: HttpClient,
  ) {
    super(config);
    AuthenticationState.readEndpointItems = () => this.getApiHostUrls();
  }

  async login(
    password: string,
    event?: BlocEvent,
    bloc?: EventReceiver,
    options: SignInOptions & {
      customerEmail?: string;
      savePassword?: boolean;
      allowCancelReauth?: boolean;
    } = {},
  ): Promise<AuthenticationState> {
    const {
      customerEmail = this.customer?.emailAddress,
      savePassword,
      allowCancelReauth,
      isWanted,
    } = options;
    const isCurrent = this.createSessionGuard(isWanted);
    let response: HttpResponse | undefined;
    try {
      response = await this.postForm('/login', { customerEmail, password });
    } catch (error) {
      console.log(String(error));
      HeapService.instance().track('login_error', {
        properties: () => ({
          error: error instanceof Error ? error.message : String(error),
          stackTrace: error instanceof Error ? error.stack : undefined,
        }),
      });
    }
    if (!isCurrent()) return new AuthenticationState();
    return this.handleAuthResponse(response, event, bloc, {
      allowCancelReauth,
      password: savePassword ? password : undefined,
    });
  }

  async facebookAuthenticate(): Promise<CustomFacebookLoginResult> {
    const result = await facebookLogin.logIn(['email']);
    if (result.status === 'failed') {
      HeapService.instance().track('facebook_authentication_error', {
        properties: () => ({ error: result.message }),
      });
    }
    return result;
  }

  async facebookLogin(
    event?: BlocEvent,
    bloc?: EventReceiver,
    { isWanted }: SignInOptions = {},
  ): Promise<AuthenticationState> {
    const isCurrent = this.createSessionGuard(isWanted);
    const { status, message, token } = await this.facebookAuthenticate();
    switch (status) {
      case 'cancelled':
        return new AuthenticationState();
      case 'operationInProgress':
        return new AuthenticationState({ hasInvalidCredentials: true });
      case 'failed':
        HeapService.instance().track('facebook_login_error', {
          properties: () => ({ error: message }),
        });
        return new AuthenticationState({ networkError: message ?? '', event, bloc });
      case 'success': {
        const fields = { accessToken: token };
        const response = await this.postForm('facebooklogin', fields).catch(() => undefined);
        if (!isCurrent()) return new AuthenticationState();
        return this.handleAuthResponse(response, event, bloc, { didAuthViaFacebook: true });
      }
    }
  }

  async handleAuthResponse(
    response: HttpResponse | undefined,
    event: BlocEvent | undefined,
    bloc: EventReceiver | undefined,
    options: AuthResponseOptions = {},
  ): Promise<AuthenticationState> {
    const { allowCancelReauth, didAuthViaFacebook = false } = options;
    const result = parseLoginResponse(response);
    if (!result.customer) {
      const retryRequest = result.isFinal ? {} : { event, bloc };
      return new AuthenticationState({ ...result.text, ...retryRequest, allowCancelReauth });
    }
    const { accessToken, customer } = result;
    customer.didAuthViaFacebook = didAuthViaFacebook;
    this.storeCustomer(customer);
    this.store.set({
      accessToken,
      accessTokenDate: utcText(new Date()),
      didAuthViaFacebook: String(didAuthViaFacebook),
      wallPostOrder: this.getWallPostOrderKey(this.wallPostOrder ?? WallPostOrder.activity),
    });
    if (!options.biometricsEnabled) {
      const { password } = options;
      this.store.set({ password: password ?? '', biometrics: String(password !== undefined) });
    }
    this.store.write();
    return accessToken === undefined
      ? new AuthenticationState({ notAuthenticated: true, networkError: '', allowCancelReauth })
      : new AuthenticationState({
          isAuthenticated: true,
          isFacebookAuthenticated: didAuthViaFacebook,
          allowCancelReauth,
        });
  }

  /** True if the token was issued less than `age` milliseconds ago. */
  isYoungerThan(age: number): boolean {
    return isWithinLast(age, parseDateText(this.store.get('accessTokenDate'))?.getTime());
  }

  /**
   * Renews the access token if it is at least ten days old. If no response arrives, the customer can continue with the
   * old token.
   */
  async refreshAccessToken(
    event: AuthenticationEventRefreshAccessToken,
    bloc: EventReceiver,
  ): Promise<AuthenticationState> {
    if (this.isYoungerThan(daysBetweenRefreshes * dayLength))
      return new AuthenticationState({ isAuthenticated: true });

    const isCurrent = this.createSessionGuard();
    const url = this.buildAuthenticatedUrl('refreshAccessToken');
    const response = await HttpService.instance().get(
      url,
      { event, bloc },
      {
        timeLimit: refreshTimeLimit,
      },
    );
    if (!isCurrent()) return new AuthenticationState({ notAuthenticated: true });
    if (!response) return new AuthenticationState({ isAuthenticated: true });
    return this.handleAuthResponse(response, event, bloc, {
      biometricsEnabled: event.usedBiometrics,
      didAuthViaFacebook: this.customer?.didAuthViaFacebook,
    });
  }

  /**
   * Call this before a request, and the returned function after the response. False means that the response is stale:
   * the session has ended, or the sign-in was cancelled.
   */
  private createSessionGuard(isWanted = () => true): () => boolean {
    const { sessionNumber } = this;
    return () => sessionNumber === this.sessionNumber && isWanted();
  }

  /** Sends the form of a sign-in or a password reset, without the headers that `HttpService` adds. */
  protected postForm(
    path: string,
    fields: Record<string, string | undefined>,
  ): Promise<HttpResponse> {
    return withTimeLimit(formTimeLimit, (signal) =>
      this.client.send(
        {
          method: 'POST',
          url: this.buildUrl(path),
          headers: { 'Content-Type': 'application/x-www-form-urlencoded' },
          body: queryText(fields),
        },
        signal,
      ),
    );
  }
}
