import type { PitchProgress } from '../../model/marketplace/marketplace_response';
import type { Pitch } from '../../model/marketplace/pitch';
import { absent, blocState } from '../bloc_state';

export class MarketplaceState extends blocState({
  /** The customer has bid on this deal. */
  hasBid: false,
  isBidding: false,
  /** None before it has come, and while nobody knows whether the latest bid was taken. */
  pitch: absent<Pitch>(),
  pitchProgress: absent<PitchProgress>(),
  /** Nothing went wrong: there is no deal at present. */
  hasNoDeal: false,
  hasNetworkFailure: false,
}) {}
