import { CustomerSubscription } from './customer_subscription';
import { SubscriptionSplitType } from './subscription_split_type';

export const copyOfSplit = (split: readonly SubscriptionSplitType[]): SubscriptionSplitType[] =>
  split.map((entry) => Object.assign(new SubscriptionSplitType(), entry));

/** A copy whose mix can be edited: nothing of it is kept, nor sent with another change, unless it is saved. */
export const withOwnSplit = (original: CustomerSubscription): CustomerSubscription => {
  const split = original.customerSubscriptionDefinedSplitTypes;
  return Object.assign(new CustomerSubscription(), original, {
    customerSubscriptionDefinedSplitTypes: split && copyOfSplit(split),
  });
};
