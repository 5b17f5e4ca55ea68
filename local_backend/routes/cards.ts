import { ok, refused } from '../server/backend_response.ts';
import { route } from '../server/route.ts';
import { cardRecord } from '../shop/records/card_record.ts';
import { renewDefaults, removeSaved } from '../shop/saved_for_orders.ts';

const unknownCard = refused(404, 'There is no such card.');

export const cardRoutes = [
  route('GET', 'customer/activeCards', ({ customer }) => {
    const response = ok({ cards: customer.cards.map((card) => cardRecord(card, customer)) });
    customer.cards.push(...customer.unconfirmedCards.splice(0));
    renewDefaults(customer);
    return response;
  }),

  route('POST', 'customer/remove_card', ({ query, customer }) => {
    const card = customer.cards.find(({ id }) => String(id) === query.get('creditcardId'));
    if (card && cardRecord(card, customer).isLinkedToSubscription) {
      return refused(400, 'Your subscriptions still use this card.');
    }
    if (!removeSaved(customer.cards, query.get('creditcardId'))) return unknownCard;
    renewDefaults(customer);
    return ok();
  }),

  route('POST', 'v1/customer/set_default_credit', ({ query, customer }) => {
    const chosen = customer.cards.find(({ id }) => String(id) === query.get('creditcardId'));
    if (!chosen) return unknownCard;
    customer.defaults.card = chosen.id;
    return ok();
  }),
];
