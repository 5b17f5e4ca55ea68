import { NetworkState } from './network_state';
import type { NetworkFlags } from './network_state';

export class AssortmentState extends NetworkState {
  /** False once a page could not be loaded; absent while nothing is known. */
  readonly canLoadMore?: boolean;

  constructor({ canLoadMore, ...flags }: NetworkFlags & { canLoadMore?: boolean } = {}) {
    super(flags);
    this.canLoadMore = canLoadMore;
  }
}
