import type { VersionValidation } from '../../model/version_validation';
import type { EndpointItem } from '../../services/auth/back_end_addresses';
import { BlocState } from '../bloc_event_state_base';
import type { BlocEvent, EventReceiver } from '../bloc_event_state_base';

interface AuthenticationValues {
  notAuthenticated?: boolean;
  isAuthenticating?: boolean;
  isFacebookAuthenticating?: boolean;
  isAuthenticated?: boolean;
  isFacebookAuthenticated?: boolean;
  showUpdateWarning?: VersionValidation;
  /** The customer must sign in again before `event` is tried once more. */
  needsReauthenticating?: boolean;
  skipBiometricReauthentication?: boolean;
  allowCancelReauth?: boolean;
  isReauthenticating?: boolean;
  isReauthenticated?: boolean;
  isFacebookReauthenticating?: boolean;
  hasInvalidCredentials?: boolean;
  /** A technical text, or an empty one where only the standard text fits. */
  networkError?: string;
  responseCode?: number;
  /** A complete text for the customer. */
  serverMessage?: string;
  event?: BlocEvent;
  bloc?: EventReceiver;
}

/**
 * Published states are never changed, and each one is an object of its own: views tell a new state
 * from a repeated one by identity.
 */
export class AuthenticationState extends BlocState implements AuthenticationValues {
  /** The session service answers this; it makes states itself and so cannot be imported here. */
  static readEndpointItems: () => EndpointItem[] | undefined = () => undefined;

  readonly notAuthenticated: boolean;
  readonly isAuthenticating: boolean;
  readonly isFacebookAuthenticating: boolean;
  readonly isAuthenticated: boolean;
  readonly isFacebookAuthenticated: boolean;
  readonly showUpdateWarning?: VersionValidation;
  readonly needsReauthenticating: boolean;
  readonly skipBiometricReauthentication: boolean;
  readonly allowCancelReauth: boolean;
  readonly isReauthenticating: boolean;
  readonly isReauthenticated: boolean;
  readonly isFacebookReauthenticating: boolean;
  readonly hasInvalidCredentials: boolean;
  readonly networkError?: string;
  readonly responseCode: number;
  readonly serverMessage?: string;
  readonly endpointItems?: EndpointItem[];
  readonly event?: BlocEvent;
  readonly bloc?: EventReceiver;

  constructor(values: AuthenticationValues = {}) {
    super();
    this.notAuthenticated = values.notAuthenticated ?? false;
    this.isAuthenticating = values.isAuthenticating ?? false;
    this.isFacebookAuthenticating = values.isFacebookAuthenticating ?? false;
    this.isAuthenticated = values.isAuthenticated ?? false;
    this.isFacebookAuthenticated = values.isFacebookAuthenticated ?? false;
    this.showUpdateWarning = values.showUpdateWarning;
    this.needsReauthenticating = values.needsReauthenticating ?? false;
    this.skipBiometricReauthentication = values.skipBiometricReauthentication ?? false;
    this.allowCancelReauth = values.allowCancelReauth ?? false;
    this.isReauthenticating = values.isReauthenticating ?? false;
    this.isReauthenticated = values.isReauthenticated ?? false;
    this.isFacebookReauthenticating = values.isFacebookReauthenticating ?? false;
    this.hasInvalidCredentials = values.hasInvalidCredentials ?? false;
    this.networkError = values.networkError;
    this.responseCode = values.responseCode ?? 0;
    this.serverMessage = values.serverMessage;
    this.endpointItems = AuthenticationState.readEndpointItems();
    this.event = values.event;
    this.bloc = values.bloc;
  }
}
