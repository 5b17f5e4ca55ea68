import { useEffect, useRef, useState } from 'react';
import type { SubscriptionChangeEvent } from '../../blocs/events/bloc_subscription_change_event';
import { subscriptionBlocProvider } from '../../blocs/subscription_bloc';
import type { SubscriptionBloc } from '../../blocs/subscription_bloc';
import type { ChangeOutcome } from '../../services/http/changes';
import { useBlocEffect, useBlocState } from '../../shared/bloc_hooks';
import { useProvider } from '../../shared/provider_container';
import { showSnackBar } from '../ui_library/messages/snack_bar_queue';

/**
 * For whatever changes a subscription: a panel, a sheet, a row or a single button. It follows its own latest
 * change only, and sends one at a time. What is shown elsewhere follows by itself.
 */
export function useSubscriptionChange(onSettled?: (outcome: ChangeOutcome) => void) {
  const bloc = useProvider(subscriptionBlocProvider);
  useBlocState(bloc);
  const [latest, setLatest] = useState<SubscriptionChangeEvent>();
  const sent = useRef<SubscriptionChangeEvent>(undefined);
  const { outcome, refusal } = bloc.changes.progressOf(latest) ?? {};

  useBlocEffect(
    bloc,
    ({ change, outcome: settled }) => {
      if (settled && change === sent.current) onSettled?.(settled);
    },
    { replay: false },
  );
  useEffect(() => () => tellOfRefusal(bloc, sent.current), [bloc]);
  const isSaving = latest !== undefined && outcome === undefined;
  return {
    isSaving,
    /** For a view that closes once the change is done: until then its button must not show its label again. */
    isBusy: isSaving || outcome === 'done',
    /** What came of the latest change. */
    outcome,
    /** Why it was refused, in words for the customer. Other failures have had a dialog. */
    refusal,
    change: (event: SubscriptionChangeEvent) => {
      const isInFlight = sent.current && !bloc.changes.progressOf(sent.current)?.outcome;
      if (isInFlight) return;
      sent.current = event;
      setLatest(event);
      bloc.emitEvent(event);
    },
  };
}

/** Whoever closes a panel before the answer is there still reads why their change was refused. */
function tellOfRefusal(bloc: SubscriptionBloc, event: SubscriptionChangeEvent | undefined): void {
  const progress = () => bloc.changes.progressOf(event);
  if (!event || progress()?.outcome) return;
  const stop = bloc.state.subscribe(() => {
    if (!progress()?.outcome) return;
    stop();
    const { refusal } = progress()!;
    if (refusal !== undefined) showSnackBar(refusal);
  });
}
