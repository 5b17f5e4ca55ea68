import { flag, int, record, sparseList, text } from '../../shared/json_model';
import { checkoutTexts } from '../../strings/uk/checkout_texts';
import { fill } from '../../shared/fill';
import { AbstractCard } from '../abstract_card';
import type { Choice } from '../choice';
import { LinkedSubscription } from '../subscription/linked_subscription';

/** One of the customer's saved cards. */
export class CreditCard extends AbstractCard.with({
  billingAddressId: int,
  cardCode: int,
  defaultCard: flag,
  lastFourDigits: text,
  typeCode: text,
  isLinkedToSubscription: flag,
  linkedCustomerSubscriptions: sparseList(record(() => LinkedSubscription)),
  needsVerification: flag,
}) {
  /** The number of verification attempts since the card was loaded. */
  cardVerificationAttempts = 0;

  static menuItems(cards: readonly CreditCard[]): Choice<number | undefined>[] {
    return cards.map(({ formattedDescription, id }) => ({ value: id, text: formattedDescription }));
  }

  get formattedDescription(): string {
    const { description: card = '', formattedExpiryDate: date } = this;
    return date ? fill(checkoutTexts.cardExpires, { card, date }) : card;
  }
}
