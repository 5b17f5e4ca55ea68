import { ok } from '../server/reply.ts';
import { route } from '../server/route.ts';
import { addressRecord } from '../shop/records/address_record.ts';

/** What a customer has saved to buy with. */
export const walletRoutes = [
  route('GET', 'customer/addresses', ({ query, customer }) => {
    const hidesStores = query.get('hideHalAddresses') === 'true';
    const shown = customer.addresses.filter((each) => !hidesStores || !each.holdLocationCarrier);
    return ok({ addresses: shown.map((each) => addressRecord(each, customer)) });
  }),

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
