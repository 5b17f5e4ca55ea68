import { useState } from 'react';
import { SubscriptionEventChangeDetails } from '../../blocs/events/bloc_subscription_change_event';
import { subscriptionBlocProvider } from '../../blocs/subscription_bloc';
import type { CustomerSubscription } from '../../model/subscription/customer_subscription';
import { canSaveMix } from '../../model/subscription/save_rules';
import type { CaseBuilderPreference } from '../../model/subscription/save_rules';
import type { SubscriptionDefinedSplitType } from '../../model/subscription/subscription_defined_split_type';
import { copySplit, withEditableSplit } from '../../model/subscription/with_editable_split';
import { useProvider } from '../../shared/provider_container';
import { useSubscriptionChange } from './use_subscription_change';

/**
 * Manages the number of bottles in a case, and the mix of wines. Without `editsQuantity`, only the mix can be changed.
 */
export function useCaseMix(customerSubscription: CustomerSubscription, editsQuantity: boolean) {
  const { change, ...progress } = useSubscriptionChange();
  const saved =
    useProvider(subscriptionBlocProvider).subscriptionWithId(customerSubscription.id) ??
    customerSubscription;
  const [edited, setEdited] = useState(() => withEditableSplit(saved));
  const [offersSurprise] = useState(
    () => editsQuantity && !saved.customerSubscriptionDefinedSplitTypes?.length,
  );
  const [preference, setPreference] = useState<CaseBuilderPreference>(
    offersSurprise && saved.customerSubscriptionDefinedSplitTypes ? 'surpriseMe' : 'mixMyOwn',
  );
  const [quantity, setQuantity] = useState<number>();
  const mix = { edited, editsQuantity, offersSurprise, preference, quantity };

  const changeSplit =
    (direction: 'increment' | 'decrement') => (splitType: SubscriptionDefinedSplitType) =>
      setEdited((previous) => {
        const next = withEditableSplit(previous);
        next[`${direction}SplitTypeQuantity`](splitType);
        return next;
      });
  return {
    ...progress,
    ...mix,
    quantity: quantity ?? saved.quantity,
    /** If the number of bottles can be changed, the customer has to choose it before the mix. */
    showsCaseBuilder: !editsQuantity || quantity !== undefined,
    status: edited.getCaseSplitStatus(false, quantity ?? saved.quantity),
    onIncrement: changeSplit('increment'),
    onDecrement: changeSplit('decrement'),
    setPreference,
    setQuantity,
    canSave: canSaveMix(saved, mix),
    save() {
      const split = edited.customerSubscriptionDefinedSplitTypes ?? [];
      const definedSplitTypes = preference === 'surpriseMe' ? [] : copySplit(split);
      change(new SubscriptionEventChangeDetails(saved, { quantity, definedSplitTypes }));
    },
  };
}
