import { useEffect } from 'react';
import {
  SubscriptionEventFetchFirstWithCode,
  SubscriptionEventFetchWines,
} from '../../../blocs/events/bloc_subscription_event';
import { subscriptionBlocProvider } from '../../../blocs/subscription_bloc';
import type { CustomerSubscription } from '../../../model/subscription/customer_subscription';
import { useBlocState } from '../../../shared/bloc_hooks';
import { useProvider } from '../../../shared/provider_container';

/** Named by whoever opened the page, or by the code in a link. */
export interface SubscriptionName {
  customerSubscription?: CustomerSubscription;
  subscriptionCode?: string;
}

/** What is known of a subscription. Only what a link names has to be asked for. */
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
  // Nobody can ask for the next case of one that has come without its own id.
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
