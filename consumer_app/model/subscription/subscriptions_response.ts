import { jsonModel, list, record } from '../../shared/json_model';
import { CreditCard } from '../cards/credit_card';
import { Address } from '../checkout/address';
import { CancellationReason } from './cancellation_reason';
import { CustomerSubscription } from './customer_subscription';

/** All that a customer has subscribed to, also in the past, with the addresses and cards to choose from. */
export class SubscriptionsResponse extends jsonModel({
  allAddresses: list(record(() => Address)),
  cancellationReasons: list(record(() => CancellationReason)),
  creditCards: list(record(() => CreditCard)),
  customerSubscriptionList: list(record(() => CustomerSubscription)),
}) {
  get activeSubscriptions(): CustomerSubscription[] | undefined {
    return this.customerSubscriptionList?.filter(({ statusCode }) => statusCode === 'Active');
  }

  /** Those that are no reservations. */
  get activeSubscriptionList(): CustomerSubscription[] | undefined {
    return this.activeSubscriptions?.filter(({ isStelvo }) => !isStelvo);
  }

  get activeStelvoSubscriptionList(): CustomerSubscription[] | undefined {
    return this.activeSubscriptions?.filter(({ isStelvo }) => isStelvo);
  }

  /** All of these, in the order in which they are shown. */
  get runningSubscriptions(): CustomerSubscription[] {
    return [...(this.activeSubscriptionList ?? []), ...(this.activeStelvoSubscriptionList ?? [])];
  }

  get vellaraSubscriptionList(): CustomerSubscription[] | undefined {
    return this.activeSubscriptions?.filter(({ isUkVellara }) => isUkVellara);
  }

  get wineCellaroSubscriptionList(): CustomerSubscription[] | undefined {
    return this.activeSubscriptions?.filter(({ subscriptionName }) =>
      /wine ?cellaro/i.test(subscriptionName ?? ''),
    );
  }

  /** By what is offered to everybody, not by the id of the customer's own subscription. */
  firstSubscriptionWithId(subscriptionId: number | undefined): CustomerSubscription | undefined {
    return this.activeSubscriptions?.find((each) => each.subscriptionId === subscriptionId);
  }
}
