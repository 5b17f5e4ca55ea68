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
export interface SubscriptionKey {
  customerSubscription?: CustomerSubscription;
  subscriptionCode?: string;
}

/** Returns the loaded data of a subscription. If a link has opened the page, loads the subscription first. */
export function useShownSubscription({
  customerSubscription,
  subscriptionCode: code = '',
}: SubscriptionKey) {
  const bloc = useProvider(subscriptionBlocProvider);
  useBlocState(bloc);
  const isOpenedByLink = customerSubscription === undefined;
  useEffect(() => {
    if (isOpenedByLink) bloc.emitEvent(new SubscriptionEventFetchFirstWithCode(code));
  }, [bloc, code, isOpenedByLink]);

  const { subscriptionWinesCache: nextCases, subscriptionsByCode, subscriptionsResponse } = bloc;
  const subscription = customerSubscription ?? subscriptionsByCode.get(code);
  const winesResponse = nextCases.get(subscription?.id ?? NaN);
  // A subscription without an id counts as failed, because its next case can't be loaded.
  const hasFailed = subscription
    ? subscription.id === undefined || nextCases.has(subscription.id)
    : subscriptionsByCode.has(code);
  return {
    customerSubscription: winesResponse?.customerSubscription ?? subscription,
    winesResponse,
    hasFailed: !winesResponse && hasFailed,
    addresses: subscriptionsResponse?.allAddresses ?? [],
    cards: subscriptionsResponse?.creditCards ?? [],
    reload: () =>
      bloc.emitEvent(
        subscription
          ? new SubscriptionEventFetchWines({ customerSubscription: subscription, refresh: true })
          : new SubscriptionEventFetchFirstWithCode(code),
      ),
  };
}
