import type { ReactNode } from 'react';
import { SubscriptionEventFetchWines } from '../../../blocs/events/bloc_subscription_event';
import { SubscriptionBloc } from '../../../blocs/subscription_bloc';
import type { SubscriptionWinesResponse } from '../../../model/subscription/subscription_wines_response';
import { HeightAdaptingAnimatedSwitcher } from '../../sheet/height_adapting_animated_switcher';
import { showVariableModalBottomSheetOrDialog } from '../../sheet/variable_height_modal';

/**
 * Reloads the next case. Call this each time a panel has closed, because a change can also affect settings that the
 * panel doesn't show.
 */
export const refreshNextCase = ({ customerSubscription }: SubscriptionWinesResponse): void =>
  SubscriptionBloc.instance().emitEvent(
    new SubscriptionEventFetchWines({ customerSubscription, refresh: true }),
  );

/**
 * Opens a sheet with a panel. The panel can replace itself with another one, such as a confirmation. Reloads the next
 * case when the sheet has closed.
 */
export async function showPanels(
  winesResponse: SubscriptionWinesResponse,
  builder: () => ReactNode,
): Promise<void> {
  await showVariableModalBottomSheetOrDialog(() => (
    <HeightAdaptingAnimatedSwitcher isForwardOnly builder={builder} />
  ));
  refreshNextCase(winesResponse);
}
