import type { CreditCard } from '../../model/cards/credit_card';
import { absent, blocState } from '../bloc_state';

export class MyCardsState extends blocState({
  isFetching: false,
  hasNetworkFailure: false,
  cardRemoved: false,
  /** A card that can't be removed until its subscriptions have moved to another one. */
  transferringCard: absent<CreditCard>(),
  /** Why the back end refused to move the subscriptions to another card. */
  refusal: absent<string>(),
}) {}
