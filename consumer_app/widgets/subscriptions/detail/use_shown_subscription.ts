import { useEffect } from 'react';
import {
  SubscriptionEventFetchFirstWithCode,
  SubscriptionEventFetchWines,
} from '../../../blocs/events/bloc_subscription_event';
import { subscriptionBlocProvider } from '../../../blocs/subscription_bloc';
import type { CustomerSubscription } from '../../../model/subscription/customer_subscription';
import { useBlocState } from '../../../shared/bloc_hooks';
import { useProvider } from '../../../shared/provider_container';

/**
 * Identifies the subscription to show. Set `subscriptionCode` if a link has opened the page, and `customerSubscription`
 * otherwise.
 */
export interface SubscriptionName {
  customerSubscription?: CustomerSubscription;
  subscriptionCode?: string;
}

/** Returns the loaded data of a subscription. Loads the subscription itself only if a link has opened the page. */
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
  // A subscription without an id counts as failed, because its next case can't be loaded.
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
