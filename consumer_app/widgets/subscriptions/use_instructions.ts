import { useRef, useState } from 'react';
import { SubscriptionEventEdit } from '../../blocs/events/bloc_subscription_change_event';
import type { Instructions } from '../../blocs/events/bloc_subscription_change_event';
import { subscriptionBlocProvider } from '../../blocs/subscription_bloc';
import type { CustomerSubscription } from '../../model/subscription/customer_subscription';
import { isChanged, changedValues } from '../../model/subscription/save_rules';
import type { SubscriptionSplitType } from '../../model/subscription/subscription_split_type';
import { useProvider } from '../../shared/provider_container';
import { useSubscriptionChange } from './use_subscription_change';

type Chosen = Omit<Instructions, 'definedSplitTypes'>;

/**
 * Manages the number of bottles, the frequency and the price range of a subscription. Used in panels that change one of
 * them, and in rows that can change all.
 */
export function useInstructions(customerSubscription: CustomerSubscription) {
  const [chosen, setChosen] = useState<Chosen>({});
  const sentChoices = useRef<Chosen>({});
  const { change, ...progress } = useSubscriptionChange((outcome) => {
    if (outcome === 'done') setChosen((latest) => changedValues(latest, sentChoices.current));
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
    /** The current record of the subscription. */
    subscription,
    shown,
    chosen,
    choose: (values: Chosen) => setChosen((latest) => ({ ...latest, ...values })),
    canSave: isChanged(subscription, chosen),
    /** True if the mix no longer fits the number of bottles. Ask for another mix, and pass it to `save`. */
    needsSplit: !subscription.getCaseSplitStatus(true, shown.quantity).isComplete,
    save: (definedSplitTypes?: readonly SubscriptionSplitType[]) => {
      if (progress.isSaving) return;
      sentChoices.current = chosen;
      change(new SubscriptionEventEdit(subscription, { ...chosen, definedSplitTypes }));
    },
  };
}
