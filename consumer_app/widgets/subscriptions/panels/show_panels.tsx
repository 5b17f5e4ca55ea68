import type { ReactNode } from 'react';
import { SubscriptionEventFetchWines } from '../../../blocs/events/bloc_subscription_event';
import { SubscriptionBloc } from '../../../blocs/subscription_bloc';
import type { SubscriptionWinesResponse } from '../../../model/subscription/subscription_wines_response';
import { followUp, recordOrigin } from '../../../shared/event_origin';
import { HeightAdaptingAnimatedSwitcher } from '../../sheet/height_adapting_animated_switcher';
import { showVariableModalBottomSheetOrDialog } from '../../sheet/variable_height_modal';

/**
 * Reloads the next case when a panel has closed, because a change can also affect settings that the panel doesn't show.
 * Call this as soon as the panel opens. `closed` resolves when the panel has closed. If it returns a result, such as
 * whether a case was skipped, the next case is already up to date.
 */
export async function refreshNextCase(
  { customerSubscription }: SubscriptionWinesResponse,
  closed: Promise<unknown>,
): Promise<void> {
  // If the customer cancels the password prompt while the panel is open, the reload must not open the login page.
  const opening = {};
  recordOrigin(opening);
  if ((await closed) !== undefined) return;
  const reload = new SubscriptionEventFetchWines({ customerSubscription, refresh: true });
  SubscriptionBloc.instance().emitEvent(followUp(reload, opening));
}

/**
 * Opens a sheet with a panel. The panel can replace itself with another one, such as a confirmation. Reloads the next
 * case when the sheet has closed.
 */
export async function showPanels(
  winesResponse: SubscriptionWinesResponse,
  builder: () => ReactNode,
): Promise<void> {
  const closed = showVariableModalBottomSheetOrDialog(() => (
    <HeightAdaptingAnimatedSwitcher isForwardOnly builder={builder} />
  ));
  await refreshNextCase(winesResponse, closed);
}
