import type { CustomerState } from '../customer_state.ts';
import type { SeedCard } from '../seed/customer.ts';
import { linkedSubscriptions } from './linked_subscriptions.ts';

export function cardRecord(card: SeedCard, customer: CustomerState) {
  const { id, description, typeCode, expiryDate, hasNoDigits, isVerified } = card;
  const { defaults, needsCardCheck } = customer;
  return {
    id,
    description,
    typeCode,
    expiryDate,
    lastFourDigits: hasNoDigits ? null : description.slice(-4),
    billingAddressId: card.billingAddressId ?? defaults.billing,
    defaultCard: id === defaults.card,
    ...linkedSubscriptions(customer, ({ creditCardId, nextCase }) =>
      [creditCardId, nextCase.creditCardId].includes(id),
    ),
    needsVerification: needsCardCheck && !isVerified,
  };
}
