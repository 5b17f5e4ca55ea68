import { absent, blocState } from '../bloc_state';
import type { WinePlanEventSwapBottle } from '../events/bloc_wine_plan_event';

/**
 * The progress of a change to a wine plan, which is the older kind of subscription. If `needsReload` is true, the view
 * has to reload the customer's subscriptions.
 */
export class WinePlanState extends blocState({
  hasNetworkFailure: false,
  needsReload: false,
  cancelled: false,
  edited: false,
  skipped: false,
  swapped: false,
  isPostingSwapBottle: false,
  /** The swap that this state reports on. */
  swap: absent<WinePlanEventSwapBottle>(),
  isPostingEditWinePlan: false,
  isPostingWinePlanCancel: false,
  isPostingWinePlanSkip: false,
}) {}
