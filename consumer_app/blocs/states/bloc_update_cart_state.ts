import { NetworkState } from './network_state';
import type { NetworkFlags } from './network_state';

interface UpdateCartFlags extends NetworkFlags {
  readonly itemUpdated?: boolean;
  readonly itemRejected?: boolean;
  readonly redirectToCheckout?: boolean;
  readonly isUncertain?: boolean;
}

export class UpdateCartState extends NetworkState {
  readonly itemUpdated: boolean;
  /** The back end said no. */
  readonly itemRejected: boolean;
  readonly redirectToCheckout: boolean;
  /** There was no answer, so the change may have been made all the same. */
  readonly isUncertain: boolean;

  constructor(flags: UpdateCartFlags = {}) {
    super(flags);
    this.itemUpdated = flags.itemUpdated ?? false;
    this.itemRejected = flags.itemRejected ?? false;
    this.redirectToCheckout = flags.redirectToCheckout ?? false;
    this.isUncertain = flags.isUncertain ?? false;
  }
}
