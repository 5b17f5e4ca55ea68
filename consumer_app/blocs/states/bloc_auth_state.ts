import type { VersionValidation } from '../../model/version_validation';
import type { EndpointItem } from '../../services/auth/back_end_urls';
import type { BlocEvent, EventReceiver } from '../bloc_event_state_base';
import { absent, blocState } from '../bloc_state';

/**
 * Published states are never changed, and each one is an object of its own: views tell a new state
 * from a repeated one by identity.
 */
export class AuthenticationState extends blocState({
  notAuthenticated: false,
  isAuthenticating: false,
  isFacebookAuthenticating: false,
  isAuthenticated: false,
  isFacebookAuthenticated: false,
  showUpdateWarning: absent<VersionValidation>(),
  /** The customer must sign in again before `event` is tried once more. */
  needsReauthenticating: false,
  skipBiometricReauthentication: false,
  allowCancelReauth: false,
  isReauthenticating: false,
  isReauthenticated: false,
  isFacebookReauthenticating: false,
  hasInvalidCredentials: false,
  /** A technical text, or an empty one where only the standard text fits. */
  networkError: absent<string>(),
  responseCode: 0,
  /** A complete text for the customer. */
  serverMessage: absent<string>(),
  event: absent<BlocEvent>(),
  bloc: absent<EventReceiver>(),
}) {
  /** The session service answers this; it makes states itself and so cannot be imported here. */
  static readEndpointItems: () => EndpointItem[] | undefined = () => undefined;

  readonly endpointItems = AuthenticationState.readEndpointItems();
}
