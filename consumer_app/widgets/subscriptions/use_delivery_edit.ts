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
import { canSaveDelivery, withoutSaved } from '../../model/subscription/save_rules';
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
  const [picked, setPicked] = useState<DeliveryDetails>({});
  const [wasForAll, setWasForAll] = useState(true);
  const sent = useRef<{ picked: DeliveryDetails; isForAll: boolean }>(undefined);
  const { change, refusal, ...progress } = useSubscriptionChange((outcome) => {
    if (outcome === 'done' && sent.current) {
      const saved = sent.current;
      setWasForAll(saved.isForAll);
      setPicked((before) => withoutSaved(before, saved.picked));
    }
    onSettled?.(outcome);
  });
  const bloc = useProvider(subscriptionBlocProvider);
  const subscription = bloc.subscriptionWithId(customerSubscription.id) ?? customerSubscription;
  const winesResponse = bloc.subscriptionWinesCache.get(customerSubscription.id ?? NaN);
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
  const isAddressRefused = shownRefusal?.startsWith(subscriptionRefusalTexts.address) ?? false;

  const only = ({ billingAddress, card, shippingAddress }: DeliveryDetails): DeliveryDetails =>
    scope === 'address' ? { shippingAddress } : scope === 'card' ? { billingAddress, card } : {};
  // What the next case has for itself is meant, too, by whoever saves it for all.
  const chosen = offersForAll && isForAll ? firstKnown(picked, unlike(ofAllCases, shown)) : picked;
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
    canSave: canSaveDelivery({
      now: idsOf(now),
      picked: idsOf(picked),
      ofNextCase: winesResponse?.caseMadeUp ? idsOf(firstKnown(ofNextCase, now)) : undefined,
      ofAllCases: offersForAll ? idsOf(only(ofAllCases)) : undefined,
      isForAll,
      wasForAll,
      // Anything else may work the next time.
      isRefused: isAddressRefused,
    }),
    save() {
      sent.current = { picked, isForAll };
      setHasPicked(false);
      if (scope === 'subscription')
        change(new SubscriptionEventChangeDetails(subscription, picked));
      else if (scope === 'nextCase') {
        change(new SubscriptionEventChangeNextCaseDetails(subscription, picked));
      } else if (winesResponse) {
        change(new SubscriptionEventChangeCaseDetails(winesResponse, only(chosen), isForAll));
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

/** What of the second is not the same in the first. */
const unlike = (first: DeliveryDetails, second: DeliveryDetails): DeliveryDetails =>
  Object.fromEntries(
    Object.entries(second).filter(
      ([name, each]) => each?.id !== first[name as keyof DeliveryDetails]?.id,
    ),
  );
