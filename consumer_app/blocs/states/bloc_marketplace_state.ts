import type { PitchProgress } from '../../model/marketplace/marketplace_response';
import type { Pitch } from '../../model/marketplace/pitch';
import { absent, blocState } from '../bloc_state';

export class MarketplaceState extends blocState({
  /** True if the back end has accepted a bid by the customer on this deal. */
  hasBid: false,
  isBidding: false,
  /** The group deal. `undefined` until loaded, and while it is unknown whether the latest bid was accepted. */
  pitch: absent<Pitch>(),
  pitchProgress: absent<PitchProgress>(),
  /** True if loading succeeded, but there is no group deal at present. */
  hasNoDeal: false,
  hasNetworkFailure: false,
}) {}
