import { blocState } from '../bloc_state';

export class SocialMediaState extends blocState({
  isFetching: false,
  /** True if a request failed, so that it is unknown whether a Facebook account is linked. */
  hasNetworkFailure: false,
  facebookAuthenticated: false,
  socialMediaConnectionSucceeded: false,
  socialMediaConnectionFailed: false,
  socialMediaDisconnectionSucceeded: false,
  socialMediaDisconnectionFailed: false,
}) {}
