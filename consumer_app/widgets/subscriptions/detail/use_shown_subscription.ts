import { useEffect } from 'react';
import {
  SubscriptionEventFetchFirstWithCode,
  SubscriptionEventFetchWines,
} from '../../../blocs/events/bloc_subscription_event';
import { subscriptionBlocProvider } from '../../../blocs/subscription_bloc';
import type { CustomerSubscription } from '../../../model/subscription/customer_subscription';
import { useBlocState } from '../../../shared/bloc_hooks';
import { useProvider } from '../../../shared/provider_container';

/** Identifies a subscription: by its record if another page has opened this one, or by the code in a link. */
export interface SubscriptionName {
  customerSubscription?: CustomerSubscription;
  subscriptionCode?: string;
}

/** Returns all loaded data of a subscription. Only loads the subscription itself if it was opened by a link. */
export function useShownSubscription({
  customerSubscription,
  subscriptionCode: code = '',
}: SubscriptionName) {
  const bloc = useProvider(subscriptionBlocProvider);
  useBlocState(bloc);
  const isNamedByLink = customerSubscription === undefined;
  useEffect(() => {
    if (isNamedByLink) bloc.emitEvent(new SubscriptionEventFetchFirstWithCode(code));
  }, [bloc, code, isNamedByLink]);

  const { subscriptionWinesCache: nextCases, subscriptionsByCode, subscriptionsResponse } = bloc;
  const own = customerSubscription ?? subscriptionsByCode.get(code);
  const winesResponse = nextCases.get(own?.id ?? NaN);
  // Without an id, the next case of a subscription can't be loaded: this counts as a failure.
  const hasFailed = own
    ? own.id === undefined || nextCases.has(own.id)
    : subscriptionsByCode.has(code);
  return {
    customerSubscription: winesResponse?.customerSubscription ?? own,
    winesResponse,
    hasFailed: !winesResponse && hasFailed,
    addresses: subscriptionsResponse?.allAddresses ?? [],
    cards: subscriptionsResponse?.creditCards ?? [],
    reload: () =>
      bloc.emitEvent(
        own
          ? new SubscriptionEventFetchWines({ customerSubscription: own, refresh: true })
          : new SubscriptionEventFetchFirstWithCode(code),
      ),
  };
}
