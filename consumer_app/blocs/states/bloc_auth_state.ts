import type { VersionValidation } from '../../model/version_validation';
import type { EndpointItem } from '../../services/auth/back_end_urls';
import type { BlocEvent, EventReceiver } from '../bloc_event_state_base';
import { absent, blocState } from '../bloc_state';

/**
 * The status of the sign-in. Never change a published state, but publish a new object each time: views recognise a new
 * state by its identity.
 */
export class AuthenticationState extends blocState({
  notAuthenticated: false,
  isAuthenticating: false,
  isFacebookAuthenticating: false,
  isAuthenticated: false,
  isFacebookAuthenticated: false,
  showUpdateWarning: absent<VersionValidation>(),
  /** True if the session has expired. The app then asks the customer to sign in again. */
  needsReauthenticating: false,
  skipBiometricReauthentication: false,
  allowCancelReauth: false,
  isReauthenticating: false,
  isReauthenticated: false,
  isFacebookReauthenticating: false,
  hasInvalidCredentials: false,
  /**
   * The technical details of an error, which `NetworkErrorDialog` shows below the standard error text. Empty if there
   * are none.
   */
  networkError: absent<string>(),
  responseCode: 0,
  /** An error message written for the customer. */
  serverMessage: absent<string>(),
  event: absent<BlocEvent>(),
  bloc: absent<EventReceiver>(),
}) {
  /**
   * Returns the back ends that a development build can connect to. The session service sets this function, because
   * importing the service here would create an import cycle.
   */
  static readEndpointItems: () => EndpointItem[] | undefined = () => undefined;

  readonly endpointItems = AuthenticationState.readEndpointItems();
}
