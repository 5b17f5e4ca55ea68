import { list, record } from '../../shared/json_model';
import { CreditCard } from '../cards/credit_card';
import { Address } from '../checkout/address';
import { CancellationReason } from './cancellation_reason';
import type { CustomerSubscription } from './customer_subscription';
import { SubscriptionList } from './subscription_list';

/** The subscriptions of a customer, with the addresses and cards to choose from. */
export class SubscriptionsResponse extends SubscriptionList.with({
  allAddresses: list(record(() => Address)),
  cancellationReasons: list(record(() => CancellationReason)),
  creditCards: list(record(() => CreditCard)),
}) {
  /** Returns the active subscriptions, without reservations. */
  get activeSubscriptionList(): CustomerSubscription[] | undefined {
    return this.activeSubscriptions?.filter(({ isStelvo }) => !isStelvo);
  }

  get activeStelvoSubscriptionList(): CustomerSubscription[] | undefined {
    return this.activeSubscriptions?.filter(({ isStelvo }) => isStelvo);
  }

  /** Returns all active subscriptions, with the reservations last. */
  get runningSubscriptions(): CustomerSubscription[] {
    return [...(this.activeSubscriptionList ?? []), ...(this.activeStelvoSubscriptionList ?? [])];
  }

  /**
   * Returns the customer's first active subscription to an offer. All subscribers of an offer have the same
   * `subscriptionId`.
   */
  firstSubscriptionWithId(subscriptionId: number | undefined): CustomerSubscription | undefined {
    return this.activeSubscriptions?.find((each) => each.subscriptionId === subscriptionId);
  }
}
