import { ok } from '../server/reply.ts';
import { route } from '../server/route.ts';

export const cardRoutes = [
  route('GET', 'customer/activeCards', ({ customer }) =>
    ok({
      cards: customer.cards.map(({ id, description, typeCode, expiryDate }, index) => ({
        id,
        description,
        typeCode,
        expiryDate,
        lastFourDigits: description.slice(-4),
        billingAddressId: customer.addresses[0]?.id,
        defaultCard: index === 0,
        isLinkedToSubscription: false,
        linkedCustomerSubscriptions: [],
        needsVerification: customer.needsCardCheck,
      })),
    }),
  ),
];
