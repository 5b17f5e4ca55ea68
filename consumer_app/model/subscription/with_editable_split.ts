import { CustomerSubscription } from './customer_subscription';
import { SubscriptionSplitType } from './subscription_split_type';

export const copySplit = (split: readonly SubscriptionSplitType[]): SubscriptionSplitType[] =>
  split.map((entry) => Object.assign(new SubscriptionSplitType(), entry));

/**
 * Returns a copy of the subscription to edit its mix of wines. Until it is saved, the original stays unchanged, and
 * other changes don't include the edited mix.
 */
export const withEditableSplit = (original: CustomerSubscription): CustomerSubscription => {
  const split = original.customerSubscriptionDefinedSplitTypes;
  return Object.assign(new CustomerSubscription(), original, {
    customerSubscriptionDefinedSplitTypes: split && copySplit(split),
  });
};
