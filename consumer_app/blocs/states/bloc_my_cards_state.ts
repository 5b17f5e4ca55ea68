import type { CreditCard } from '../../model/cards/credit_card';
import { absent, blocState } from '../bloc_state';

export class MyCardsState extends blocState({
  isFetching: false,
  hasNetworkFailure: false,
  cardRemoved: false,
  /** Cannot be removed before its subscriptions have moved to another one. */
  transferringCard: absent<CreditCard>(),
  /** Why its subscriptions could not move. */
  refusal: absent<string>(),
}) {}
