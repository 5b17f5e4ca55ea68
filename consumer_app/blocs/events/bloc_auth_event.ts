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
    /** Set to keep the customer's data on the device for the next sign-in. */
    readonly preserveData: boolean,
    /**
     * The session token with which the back end refused `request`. The customer stays signed in if the session has a
     * newer token by now, or if the password prompt is open. The request is then resent after the sign-in.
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
    readonly allowReauthCancel: boolean,
    /**
     * The session token that the back end refused. Missing if the app only repeats a prompt, for example after failed
     * biometrics.
     */
    readonly token?: string,
    /**
     * Called with true after the customer has signed in again, or with false if the request was cancelled. Set this for
     * requests that are resent without emitting `event` again.
     */
    readonly onAnswer?: (hasSignedIn: boolean) => void,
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
  /** Set for a biometric sign-in, which uses the stored password and stores it again. A typed password isn't stored. */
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
    /** True if `error` is a message for the customer. False if it is a technical text. */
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
