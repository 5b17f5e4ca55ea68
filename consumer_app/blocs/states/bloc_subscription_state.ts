import type { CreditCard } from '../../model/cards/credit_card';
import type { Address } from '../../model/checkout/address';
import type { Subscription } from '../../model/subscription/subscription';
import type { SubscriptionWinesResponse } from '../../model/subscription/subscription_wines_response';
import { absent, blocState } from '../bloc_state';
import { networkValues } from './network_state';

/** What is going on, or what one step has brought. What was loaded before stands in the bloc. */
export class SubscriptionState extends blocState({
  ...networkValues,
  isFetchingSubscription: false,
  isFetchingSubscriptionWines: false,
  isFetchingSignupDetails: false,
  subscription: absent<Subscription>(),
  subscriptionWines: absent<SubscriptionWinesResponse>(),
  addresses: absent<Address[]>(),
  cards: absent<CreditCard[]>(),
}) {}
