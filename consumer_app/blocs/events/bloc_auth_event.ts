import { BlocEvent } from '../bloc_event_state_base';
import type { Caller, EventReceiver } from '../bloc_event_state_base';

export class AuthenticationEventLogin extends BlocEvent {
  protected readonly _kind = 'login';

  constructor(
    readonly emailAddress: string,
    readonly password: string,
  ) {
    super();
  }
}

export class AuthenticationEventFacebookLogin extends BlocEvent {
  protected readonly _kind = 'facebookLogin';
}

export class AuthenticationEventLogout extends BlocEvent {
  protected readonly _kind = 'logout';

  constructor(
    /**
     * True keeps the customer's stored details on the device for the next sign-in, for example after the session has
     * expired. False deletes them.
     */
    readonly preserveData: boolean,
    /**
     * The session token with which the back end has refused `request`. If the customer has a new token by now, the app
     * resends `request` instead of signing them out. If the password prompt is open, `request` waits for the password.
     */
    readonly token?: string,
    readonly request: Partial<Caller> = {},
  ) {
    super();
  }
}

export class AuthenticationEventRequestReauth extends BlocEvent {
  protected readonly _kind = 'requestReauth';

  constructor(
    readonly event: BlocEvent | undefined,
    readonly bloc: EventReceiver | undefined,
    readonly skipBiometricReauthentication: boolean,
    /** True if the customer can cancel the prompt. The request option with the same name means something else. */
    readonly allowReauthCancel: boolean,
    /**
     * The session token that the back end refused. Missing if the app only reopens the prompt, for example after a
     * failed sign-in by face or fingerprint.
     */
    readonly token?: string,
    /**
     * Called with true once the customer has signed in again, so that the caller can resend the request. Called with
     * false if the request is cancelled. Leave out `bloc` if you set this: otherwise the app also emits `event`.
     */
    readonly onReauthResult?: (hasSignedIn: boolean) => void,
  ) {
    super();
  }
}

/** Sent when the customer cancels the password prompt. Also cancels the requests that were waiting for the password. */
export class AuthenticationEventCancelReauth extends BlocEvent {
  protected readonly _kind = 'cancelReauth';
}

export class AuthenticationEventSubmitReauth extends BlocEvent {
  protected readonly _kind = 'submitReauth';
  readonly emailAddress?: string;
  /**
   * True to keep the password stored, for later sign-ins by face or fingerprint. False for a typed password: a
   * successful sign-in then deletes the stored password, which turns off sign-ins by face or fingerprint.
   */
  readonly savePassword: boolean;

  constructor(
    readonly password: string,
    readonly allowCancelReauth: boolean,
    options: { emailAddress?: string; savePassword?: boolean } = {},
  ) {
    super();
    this.emailAddress = options.emailAddress;
    this.savePassword = options.savePassword ?? false;
  }
}

export class AuthenticationEventSubmitFacebookReauth extends BlocEvent {
  protected readonly _kind = 'submitFacebookReauth';

  constructor(readonly allowCancelReauth: boolean) {
    super();
  }
}

export class AuthenticationEventNetworkError extends BlocEvent {
  protected readonly _kind = 'networkError';

  constructor(
    readonly error: string,
    /** True if the error dialog shows only `error`. False if it also shows a sentence about the network. */
    readonly serverMessage: boolean,
    readonly request: Partial<Caller> = {},
    readonly responseCode?: number,
  ) {
    super();
  }
}

export class AuthenticationEventRefreshAccessToken extends BlocEvent {
  protected readonly _kind = 'refreshAccessToken';

  constructor(readonly usedBiometrics: boolean) {
    super();
  }
}

export class AuthenticationEventCheckStatus extends BlocEvent {
  protected readonly _kind = 'checkStatus';
}

export class AuthenticationEventCheckVersion extends BlocEvent {
  protected readonly _kind = 'checkVersion';
}

export class AuthenticationEventUpdatePushToken extends BlocEvent {
  protected readonly _kind = 'updatePushToken';

  constructor(readonly pushToken: string) {
    super();
  }
}

export class AuthenticationEventChangeEndpoint extends BlocEvent {
  protected readonly _kind = 'changeEndpoint';

  constructor(readonly url?: string) {
    super();
  }
}

export type AuthenticationEvent =
  | AuthenticationEventLogin
  | AuthenticationEventFacebookLogin
  | AuthenticationEventLogout
  | AuthenticationEventRequestReauth
  | AuthenticationEventCancelReauth
  | AuthenticationEventSubmitReauth
  | AuthenticationEventSubmitFacebookReauth
  | AuthenticationEventNetworkError
  | AuthenticationEventRefreshAccessToken
  | AuthenticationEventCheckStatus
  | AuthenticationEventCheckVersion
  | AuthenticationEventUpdatePushToken
  | AuthenticationEventChangeEndpoint;
