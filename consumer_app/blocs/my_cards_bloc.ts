import type { CreditCard } from '../model/cards/credit_card';
import { CardService } from '../services/card_service';
import { SubscriptionChangeService } from '../services/subscription_change_service';
import { followUp, inheritOrigin } from '../shared/event_origin';
import {
  MyCardsEventFetch,
  MyCardsEventRemove,
  MyCardsEventSetDefault,
  MyCardsEventTransferSubscriptions,
} from './events/bloc_my_cards_event';
import type { MyCardsEvent } from './events/bloc_my_cards_event';
import { SubscriptionEventFetch } from './events/bloc_subscription_event';
import { SavedItemsBloc } from './saved_items_bloc';
import type { SavedItemsState } from './saved_items_bloc';
import { MyCardsState } from './states/bloc_my_cards_state';
import { renewSubscriptions } from './subscription/renew_subscriptions';
import { SubscriptionBloc } from './subscription_bloc';

export class MyCardsBloc extends SavedItemsBloc<CreditCard, MyCardsEvent, MyCardsState> {
  protected override readonly outlivesPage = (event: MyCardsEvent) =>
    !(event instanceof MyCardsEventFetch);
  protected readonly linkFields = ['creditCardId'];

  get cards(): readonly CreditCard[] | undefined {
    return this.items;
  }

  get defaultCard(): CreditCard | undefined {
    return this.cards?.find(({ defaultCard }) => defaultCard);
  }

  protected async *eventHandler(event: MyCardsEvent): AsyncGenerator<MyCardsState> {
    const service = CardService.instance();
    const caller = { event, bloc: this };
    if (event instanceof MyCardsEventFetch) {
      const before = this.cards?.length ?? Infinity;
      yield* this.load(() => service.fetchActiveCards(caller));
      if (this.cards && this.cards.length > before) renewSubscriptions(event);
    } else if (event instanceof MyCardsEventRemove) {
      const { card, options } = event;
      const isDefault = card.defaultCard ?? false;
      yield* this.remove({ item: card, isDefault, options, caller }, async () => {
        const outcome = await service.removeCard(card, caller);
        if (outcome === 'done')
          SubscriptionBloc.instance().emitEvent(followUp(new SubscriptionEventFetch(), event));
        return outcome;
      });
    } else if (event instanceof MyCardsEventSetDefault) {
      const { card } = event;
      yield* this.setDefault('card', card, caller, () => service.setDefaultCard(card, caller));
    } else if (event instanceof MyCardsEventTransferSubscriptions) {
      const { card, transferringCard } = event;
      const options = { checkLinkedSubscriptions: false, fetchAfterRemove: true };
      yield* this.transfer(
        transferringCard,
        {
          caller,
          from: transferringCard.id,
          to: card.id,
          send: (ids, changeOptions) =>
            SubscriptionChangeService.instance().updateSubscriptionCard(
              ids,
              card,
              caller,
              changeOptions,
            ),
        },
        () =>
          this.eventHandler(
            inheritOrigin(new MyCardsEventRemove(transferringCard, options), event),
          ),
      );
    } else event satisfies never;
  }

  protected stateOf({
    isRemoved: cardRemoved,
    transferring: transferringCard,
    ...network
  }: SavedItemsState<CreditCard>) {
    return new MyCardsState({ ...network, cardRemoved, transferringCard });
  }

  protected fetchEvent(): MyCardsEvent {
    return new MyCardsEventFetch();
  }
}
