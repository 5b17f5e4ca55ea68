import { useRef, useState } from 'react';
import {
  SubscriptionEventChangeCaseDetails,
  SubscriptionEventChangeDetails,
  SubscriptionEventChangeNextCaseDetails,
} from '../../blocs/events/bloc_subscription_change_event';
import type { DeliveryDetails } from '../../blocs/events/bloc_subscription_change_event';
import { SubscriptionEventFetch } from '../../blocs/events/bloc_subscription_event';
import { subscriptionBlocProvider } from '../../blocs/subscription_bloc';
import type { CustomerSubscription } from '../../model/subscription/customer_subscription';
import { canSaveDelivery } from '../../model/subscription/save_rules';
import type { ChangeOutcome } from '../../services/http/changes';
import { useProvider } from '../../shared/provider_container';
import { subscriptionRefusalTexts } from '../../strings/uk/subscription_refusal_texts';
import { useSubscriptionChange } from './use_subscription_change';

/**
 * What is edited: the address or the card, for one case or all, by a panel of the page; or both together by a sheet,
 * for the next case alone or for the subscription.
 */
export type DeliveryScope = 'address' | 'card' | 'nextCase' | 'subscription';

const idsOf = ({ billingAddress, card, shippingAddress }: DeliveryDetails) => ({
  address: shippingAddress?.id,
  card: card?.id,
  billingAddress: billingAddress?.id,
});

/** Where the cases go and who pays them. */
export function useDeliveryEdit(
  scope: DeliveryScope,
  customerSubscription: CustomerSubscription,
  onSettled?: (outcome: ChangeOutcome) => void,
) {
  const [wasForAll, setWasForAll] = useState(true);
  const sentForAll = useRef(true);
  const { change, refusal, ...progress } = useSubscriptionChange((outcome) => {
    if (outcome === 'done') setWasForAll(sentForAll.current);
    onSettled?.(outcome);
  });
  const bloc = useProvider(subscriptionBlocProvider);
  const subscription = bloc.subscriptionWithId(customerSubscription.id) ?? customerSubscription;
  const winesResponse = bloc.subscriptionWinesCache.get(customerSubscription.id ?? NaN);
  const [picked, setPicked] = useState<DeliveryDetails>({});
  const [isForAll, setForAll] = useState(true);
  const [hasPicked, setHasPicked] = useState(false);

  const isPanel = scope === 'address' || scope === 'card';
  const offersForAll = isPanel && winesResponse?.caseVisible === true;
  const ofAllCases = {
    shippingAddress: bloc.getSubscriptionShippingAddress(subscription),
    billingAddress: bloc.getSubscriptionBillingAddress(subscription),
    card: bloc.getSubscriptionPaymentMethod(subscription),
  };
  const ofNextCase = winesResponse && {
    shippingAddress: bloc.getNextCaseShippingAddress(winesResponse),
    billingAddress: bloc.getNextCaseBillingAddress(winesResponse),
    card: bloc.getNextCasePaymentMethod(winesResponse),
  };
  const startsFromNextCase = offersForAll || scope === 'nextCase';
  const now = startsFromNextCase ? firstKnown(ofNextCase, ofAllCases) : ofAllCases;
  const shown = firstKnown(picked, now);
  const shownRefusal = hasPicked ? undefined : refusal;
  const isAddressRefused = shownRefusal === subscriptionRefusalTexts.address;

  const only = ({ billingAddress, card, shippingAddress }: DeliveryDetails): DeliveryDetails =>
    scope === 'address' ? { shippingAddress } : scope === 'card' ? { billingAddress, card } : {};
  return {
    ...progress,
    /** Gone once another address or card is picked. */
    refusal: shownRefusal,
    isAddressRefused,
    shown,
    addresses: bloc.subscriptionsResponse?.allAddresses ?? [],
    cards: bloc.subscriptionsResponse?.creditCards ?? [],
    pick(details: DeliveryDetails) {
      setPicked((before) => ({ ...before, ...details }));
      setHasPicked(true);
    },
    /** Only a case that can be seen may differ from those after it. */
    offersForAll,
    isForAll,
    setForAll,
    canSave:
      !progress.isSaving &&
      canSaveDelivery({
        now: idsOf(now),
        picked: idsOf(picked),
        ofAllCases: offersForAll ? idsOf(only(ofAllCases)) : undefined,
        isForAll,
        wasForAll,
        // Anything else may work the next time.
        isRefused: isAddressRefused,
      }),
    save() {
      sentForAll.current = isForAll;
      setHasPicked(false);
      if (scope === 'subscription')
        change(new SubscriptionEventChangeDetails(subscription, picked));
      else if (scope === 'nextCase') {
        change(new SubscriptionEventChangeNextCaseDetails(subscription, shown));
      } else if (winesResponse) {
        change(new SubscriptionEventChangeCaseDetails(winesResponse, only(shown), isForAll));
      }
    },
    /** After an address or a card was added. */
    reload: () => bloc.emitEvent(new SubscriptionEventFetch()),
  };
}

const firstKnown = (first: DeliveryDetails = {}, second: DeliveryDetails): DeliveryDetails => ({
  shippingAddress: first.shippingAddress ?? second.shippingAddress,
  billingAddress: first.billingAddress ?? second.billingAddress,
  card: first.card ?? second.card,
});
