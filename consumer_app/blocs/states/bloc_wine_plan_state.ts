import { blocState } from '../bloc_state';
import { networkValues } from './network_state';

/** With `needsReload` the customer's subscriptions have to be loaded again. */
export class WinePlanState extends blocState({
  ...networkValues,
  cancelled: false,
  edited: false,
  skipped: false,
  swapped: false,
  isFetchingSwapBottles: false,
  isPostingSwapBottle: false,
  isPostingEditWinePlan: false,
  isPostingWinePlanCancel: false,
  isPostingWinePlanSkip: false,
}) {}
