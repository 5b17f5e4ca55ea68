import type { ReactNode } from 'react';
import { SubscriptionEventFetchWines } from '../../../blocs/events/bloc_subscription_event';
import { SubscriptionBloc } from '../../../blocs/subscription_bloc';
import type { SubscriptionWinesResponse } from '../../../model/subscription/subscription_wines_response';
import { HeightAdaptingAnimatedSwitcher } from '../../sheet/height_adapting_animated_switcher';
import { showVariableModalBottomSheetOrDialog } from '../../sheet/variable_height_modal';

/**
 * Reloads the next case. Call it after a panel has closed, whatever its outcome: a change can affect more than the
 * panel shows.
 */
export const refreshNextCase = ({ customerSubscription }: SubscriptionWinesResponse): void =>
  SubscriptionBloc.instance().emitEvent(
    new SubscriptionEventFetchWines({ customerSubscription, refresh: true }),
  );

/** Shows a panel, which can lead to others in the same sheet. */
export async function showPanels(
  winesResponse: SubscriptionWinesResponse,
  builder: () => ReactNode,
): Promise<void> {
  await showVariableModalBottomSheetOrDialog(() => (
    <HeightAdaptingAnimatedSwitcher isForwardOnly builder={builder} />
  ));
  refreshNextCase(winesResponse);
}
