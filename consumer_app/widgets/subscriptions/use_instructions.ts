import { useRef, useState } from 'react';
import { SubscriptionEventEdit } from '../../blocs/events/bloc_subscription_change_event';
import type { Instructions } from '../../blocs/events/bloc_subscription_change_event';
import { subscriptionBlocProvider } from '../../blocs/subscription_bloc';
import type { CustomerSubscription } from '../../model/subscription/customer_subscription';
import { isChanged } from '../../model/subscription/save_rules';
import type { SubscriptionSplitType } from '../../model/subscription/subscription_split_type';
import { useProvider } from '../../shared/provider_container';
import { useSubscriptionChange } from './use_subscription_change';

type Chosen = Omit<Instructions, 'definedSplitTypes'>;

/** How many bottles somebody wants, how often and at what price, for a panel with one of these or a row with all. */
export function useInstructions(customerSubscription: CustomerSubscription) {
  const [chosen, setChosen] = useState<Chosen>({});
  const sent = useRef<Chosen>({});
  const { change, ...progress } = useSubscriptionChange((outcome) => {
    // What is saved can change elsewhere, and must not come back with the next choice.
    if (outcome === 'done') setChosen((now) => without(sent.current, now));
  });
  const subscription =
    useProvider(subscriptionBlocProvider).subscriptionWithId(customerSubscription.id) ??
    customerSubscription;
  const { frequency, pricePointId, quantity } = subscription;
  const shown = {
    quantity: chosen.quantity ?? quantity,
    frequency: chosen.frequency ?? frequency,
    pricePointId: chosen.pricePointId ?? pricePointId,
  };
  return {
    ...progress,
    /** As it is now. */
    subscription,
    shown,
    chosen,
    choose: (values: Chosen) => setChosen((before) => ({ ...before, ...values })),
    canSave: !progress.isSaving && isChanged(subscription, chosen),
    /** The mix no longer fits the case: ask for another one, and save that, too. */
    needsSplit: !subscription.getCaseSplitStatus(true, shown.quantity).isComplete,
    save: (definedSplitTypes?: readonly SubscriptionSplitType[]) => {
      if (progress.isSaving) return;
      sent.current = chosen;
      change(new SubscriptionEventEdit(subscription, { ...chosen, definedSplitTypes }));
    },
  };
}

const without = (saved: Chosen, chosen: Chosen): Chosen =>
  Object.fromEntries(
    Object.entries(chosen).filter(([name, value]) => saved[name as keyof Chosen] !== value),
  );
