import { useEffect, useRef, useState } from 'react';
import type { SubscriptionChangeEvent } from '../../blocs/events/bloc_subscription_change_event';
import { subscriptionBlocProvider } from '../../blocs/subscription_bloc';
import type { SubscriptionBloc } from '../../blocs/subscription_bloc';
import type { ChangeOutcome } from '../../services/http/changes';
import { useBlocEffect, useBlocState } from '../../shared/bloc_hooks';
import { useProvider } from '../../shared/provider_container';
import { showSnackBar } from '../ui_library/messages/snack_bar_queue';

/**
 * Sends the changes that a view makes to a subscription, and returns their progress. Ignores further changes while one
 * is in flight, and the outcomes of changes that other views have sent.
 */
export function useSubscriptionChange(onSettled?: (outcome: ChangeOutcome) => void) {
  const bloc = useProvider(subscriptionBlocProvider);
  useBlocState(bloc);
  const [latestChange, setLatestChange] = useState<SubscriptionChangeEvent>();
  const sentChange = useRef<SubscriptionChangeEvent>(undefined);
  const { outcome, refusal } = bloc.changes.progressOf(latestChange) ?? {};

  useBlocEffect(
    bloc,
    ({ change, outcome: settled }) => {
      if (settled && change === sentChange.current) onSettled?.(settled);
    },
    { replay: false },
  );
  useEffect(() => () => showLateRefusal(bloc, sentChange.current), [bloc]);
  const isSaving = latestChange !== undefined && outcome === undefined;
  return {
    isSaving,
    /**
     * True while saving, and after a success. If a view closes after a success, pass this to its button, so that the
     * spinner stays until the view has closed.
     */
    isBusy: isSaving || outcome === 'done',
    outcome,
    /**
     * The reason why the latest change was refused, as a text for the customer. Other failures were already shown in a
     * dialog.
     */
    refusal,
    change: (event: SubscriptionChangeEvent) => {
      const isInFlight =
        sentChange.current && !bloc.changes.progressOf(sentChange.current)?.outcome;
      if (isInFlight) return;
      sentChange.current = event;
      setLatestChange(event);
      bloc.emitEvent(event);
    },
  };
}

/** Shows the reason of a refusal in a snack bar, if the customer has closed the panel before the response. */
function showLateRefusal(bloc: SubscriptionBloc, event: SubscriptionChangeEvent | undefined): void {
  const progress = () => bloc.changes.progressOf(event);
  if (!event || progress()?.outcome) return;
  const unsubscribe = bloc.state.subscribe(() => {
    if (!progress()?.outcome) return;
    unsubscribe();
    const { refusal } = progress()!;
    if (refusal !== undefined) showSnackBar(refusal);
  });
}
