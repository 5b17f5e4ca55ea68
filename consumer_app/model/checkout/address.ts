import { flag, int, jsonModel, record, sparseList, text } from '../../shared/json_model';
import { LinkedSubscription } from '../subscription/linked_subscription';
import { SubscriptionEligibility } from '../subscription/subscription_eligibility';

const ifPresent = (line: string | undefined) => (line ? [line] : []);

/** A customer's address, or a store that keeps the order for them. */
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
}
