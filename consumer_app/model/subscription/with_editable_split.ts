import { CustomerSubscription } from './customer_subscription';
import { SubscriptionSplitType } from './subscription_split_type';

export const copySplit = (split: readonly SubscriptionSplitType[]): SubscriptionSplitType[] =>
  split.map((entry) => Object.assign(new SubscriptionSplitType(), entry));

/**
 * Returns a copy of the subscription whose mix of wines can be edited. The original keeps the saved mix, so that
 * `canSaveMix` can compare the two.
 */
export const withEditableSplit = (original: CustomerSubscription): CustomerSubscription => {
  const split = original.customerSubscriptionDefinedSplitTypes;
  return Object.assign(new CustomerSubscription(), original, {
    customerSubscriptionDefinedSplitTypes: split && copySplit(split),
  });
};
