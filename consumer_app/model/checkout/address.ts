import { flag, int, jsonModel, record, sparseList, text } from '../../shared/json_model';
import type { Choice } from '../choice';
import { LinkedSubscription } from '../subscription/linked_subscription';
import { SubscriptionEligibility } from '../subscription/subscription_eligibility';

const ifPresent = (line: string | undefined) => (line ? [line] : []);

/** The terms of a subscription that the law at an address can limit. */
export interface SubscriptionTerms {
  /** The number of bottles in each case. */
  readonly quantity?: number;
  /** The number of months between two cases. */
  readonly frequency?: number;
}

/** A customer's address, or a pick-up store. */
export class Address extends jsonModel({
  addressee: text,
  city: text,
  country: text,
  defaultAddress: flag,
  defaultBilling: flag,
  defaultShipping: flag,
  deliveryInstructionId: int,
  deliveryInstructionText: text,
  deliveryInstructionValue: text,
  holdLocationCarrier: text,
  id: int,
  company: text,
  line1: text,
  line2: text,
  postcode: text,
  region: text,
  isLinkedToSubscription: flag,
  linkedCustomerSubscriptions: sparseList(record(() => LinkedSubscription)),
  subscriptionEligibility: record(() => SubscriptionEligibility),
}) {
  static menuItems(addresses: readonly Address[]): Choice<number | undefined>[] {
    return addresses.map(({ id, singleLine }) => ({ value: id, text: singleLine }));
  }

  get singleLine(): string {
    const { company, line1, line2, city, region, postcode, country } = this;
    return [
      ...ifPresent(company),
      line1 ?? '',
      ...ifPresent(line2),
      ...[city, region, postcode, country].map((part) => part ?? ''),
    ].join(', ');
  }

  get isHoldLocation(): boolean {
    return Boolean(this.holdLocationCarrier);
  }

  /** True if the law at this address allows a subscription with these terms. */
  allowsSubscription({ quantity = 0, frequency = Infinity }: SubscriptionTerms = {}): boolean {
    const rules = this.subscriptionEligibility;
    const { maxBottles = Infinity, minFrequency = 0, subscriptionsAllowed } = rules ?? {};
    return subscriptionsAllowed !== false && quantity <= maxBottles && frequency >= minFrequency;
  }

  /** Returns an address that allows a subscription with these terms. Prefers the default delivery address. */
  static forSubscription(
    addresses: readonly Address[],
    terms?: SubscriptionTerms,
  ): Address | undefined {
    const suitable = addresses.filter((each) => each.allowsSubscription(terms));
    return suitable.find(({ defaultShipping }) => defaultShipping) ?? suitable[0];
  }
}
