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
import { canSaveDelivery, changedValues } from '../../model/subscription/save_rules';
import type { ChangeOutcome } from '../../services/http/changes';
import { useProvider } from '../../shared/provider_container';
import { subscriptionRefusalTexts } from '../../strings/uk/subscription_refusal_texts';
import { useSubscriptionChange } from './use_subscription_change';

/**
 * What a view changes. `address`, `card`: only that setting, for all cases unless the customer chooses only the next
 * one. `nextCase`: both settings of the next case. `subscription`: both settings of all cases.
 */
export type DeliveryScope = 'address' | 'card' | 'nextCase' | 'subscription';

const idsOf = ({ billingAddress, card, shippingAddress }: DeliveryDetails) => ({
  address: shippingAddress?.id,
  card: card?.id,
  billingAddress: billingAddress?.id,
});

/** Manages changes of the delivery address, the payment card and its billing address. */
export function useDeliveryEdit(
  scope: DeliveryScope,
  customerSubscription: CustomerSubscription,
  onSettled?: (outcome: ChangeOutcome) => void,
) {
  const [chosen, setChosen] = useState<DeliveryDetails>({});
  const [wasSavedForAll, setWasSavedForAll] = useState(true);
  const sentChange = useRef<{ chosen: DeliveryDetails; isForAll: boolean }>(undefined);
  const { change, refusal, ...progress } = useSubscriptionChange((outcome) => {
    if (outcome === 'done' && sentChange.current) {
      const saved = sentChange.current;
      setWasSavedForAll(saved.isForAll);
      setChosen((previous) => changedValues(previous, saved.chosen));
    }
    onSettled?.(outcome);
  });
  const bloc = useProvider(subscriptionBlocProvider);
  const subscription = bloc.subscriptionWithId(customerSubscription.id) ?? customerSubscription;
  const winesResponse = bloc.subscriptionWinesCache.get(customerSubscription.id ?? NaN);
  const [isForAll, setForAll] = useState(true);
  const [hasChosenSinceSave, setHasChosenSinceSave] = useState(false);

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
  const current = startsFromNextCase ? withFallback(ofNextCase, ofAllCases) : ofAllCases;
  const shown = withFallback(chosen, current);
  const shownRefusal = hasChosenSinceSave ? undefined : refusal;
  const isAddressRefused = shownRefusal?.startsWith(subscriptionRefusalTexts.address) ?? false;

  const inScope = ({ billingAddress, card, shippingAddress }: DeliveryDetails): DeliveryDetails =>
    scope === 'address' ? { shippingAddress } : scope === 'card' ? { billingAddress, card } : {};
  // If the customer saves for all cases, save everything that the screen shows, even an address or card that only the
  // next case has so far.
  const toSave =
    offersForAll && isForAll ? withFallback(chosen, changedDetails(ofAllCases, shown)) : chosen;
  return {
    ...progress,
    /** The reason why the change was refused. Cleared when the customer picks another address or card. */
    refusal: shownRefusal,
    isAddressRefused,
    shown,
    addresses: bloc.subscriptionsResponse?.allAddresses ?? [],
    cards: bloc.subscriptionsResponse?.creditCards ?? [],
    choose(details: DeliveryDetails) {
      setChosen((previous) => ({ ...previous, ...details }));
      setHasChosenSinceSave(true);
    },
    /**
     * True if the view lets the customer choose between the next case and all cases. Only panels do, and only while the
     * wines of the next case are known and can still be changed.
     */
    offersForAll,
    isForAll,
    setForAll,
    canSave: canSaveDelivery({
      current: idsOf(current),
      chosen: idsOf(chosen),
      ofNextCase: winesResponse?.canChangeCaseDelivery
        ? idsOf(withFallback(ofNextCase, current))
        : undefined,
      ofAllCases: offersForAll ? idsOf(inScope(ofAllCases)) : undefined,
      isForAll,
      wasSavedForAll,
      // Disable the save button if the address was refused. After other errors, a retry may succeed.
      isRefused: isAddressRefused,
    }),
    save() {
      sentChange.current = { chosen, isForAll };
      setHasChosenSinceSave(false);
      if (scope === 'subscription')
        change(new SubscriptionEventChangeDetails(subscription, chosen));
      else if (scope === 'nextCase') {
        change(new SubscriptionEventChangeNextCaseDetails(subscription, chosen));
      } else if (winesResponse) {
        change(new SubscriptionEventChangeCaseDetails(winesResponse, inScope(toSave), isForAll));
      }
    },
    /** Reloads the addresses and cards. Call this after the customer has added one. */
    reload: () => bloc.emitEvent(new SubscriptionEventFetch()),
  };
}

const withFallback = (first: DeliveryDetails = {}, second: DeliveryDetails): DeliveryDetails => ({
  shippingAddress: first.shippingAddress ?? second.shippingAddress,
  billingAddress: first.billingAddress ?? second.billingAddress,
  card: first.card ?? second.card,
});

/** Returns the values of `second` that differ from those of `first`. */
const changedDetails = (first: DeliveryDetails, second: DeliveryDetails): DeliveryDetails =>
  Object.fromEntries(
    Object.entries(second).filter(
      ([name, each]) => each?.id !== first[name as keyof DeliveryDetails]?.id,
    ),
  );
