import type { CreditCard } from '../../model/cards/credit_card';
import { BlocEvent } from '../bloc_event_state_base';
import type { RemovalOptions } from '../saved_items_bloc';

export class MyCardsEventFetch extends BlocEvent {
  protected readonly _kind = 'fetch';
}

export class MyCardsEventRemove extends BlocEvent {
  protected readonly _kind = 'remove';

  constructor(
    readonly card: CreditCard,
    readonly options: RemovalOptions,
  ) {
    super();
  }
}

export class MyCardsEventSetDefault extends BlocEvent {
  protected readonly _kind = 'setDefault';

  constructor(readonly card: CreditCard) {
    super();
  }
}

/** Moves the subscriptions that use `transferringCard` to `card`, then removes `transferringCard`. */
export class MyCardsEventTransferSubscriptions extends BlocEvent {
  protected readonly _kind = 'transferSubscriptions';

  constructor(
    readonly card: CreditCard,
    readonly transferringCard: CreditCard,
  ) {
    super();
  }
}

export type MyCardsEvent =
  | MyCardsEventFetch
  | MyCardsEventRemove
  | MyCardsEventSetDefault
  | MyCardsEventTransferSubscriptions;
