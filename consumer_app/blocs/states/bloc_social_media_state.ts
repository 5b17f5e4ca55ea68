import { blocState } from '../bloc_state';

export class SocialMediaState extends blocState({
  isFetching: false,
  /** It is unknown whether an account is linked. */
  hasNetworkFailure: false,
  facebookAuthenticated: false,
  socialMediaConnectionSucceeded: false,
  socialMediaConnectionFailed: false,
  socialMediaDisconnectionSucceeded: false,
  socialMediaDisconnectionFailed: false,
}) {}
