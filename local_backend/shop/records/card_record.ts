import type { CustomerState } from '../customer_state.ts';
import type { SeedCard } from '../seed/customer.ts';
import { linkedSubscriptions } from './linked_subscriptions.ts';

/** A saved card, as the customer sees it. */
export function cardRecord(card: SeedCard, customer: CustomerState) {
  const { id, description, typeCode, expiryDate } = card;
  return {
    id,
    description,
    typeCode,
    expiryDate,
    lastFourDigits: description.slice(-4),
    billingAddressId: customer.addresses[0]?.id,
    defaultCard: card === customer.cards[0],
    ...linkedSubscriptions(customer, ({ creditCardId }) => creditCardId === id),
    needsVerification: customer.needsCardCheck,
  };
}
