import { ok } from '../server/reply.ts';
import { route } from '../server/route.ts';
import { cardRecord } from '../shop/records/card_record.ts';

export const cardRoutes = [
  route('GET', 'customer/activeCards', ({ customer }) =>
    ok({ cards: customer.cards.map((card) => cardRecord(card, customer)) }),
  ),
];
