import { jsonModel, list, record } from '../../shared/json_model';
import { CustomerSubscription } from './customer_subscription';

/** A customer's subscriptions. The list can contain cancelled ones. */
export class SubscriptionList extends jsonModel({
  customerSubscriptionList: list(record(() => CustomerSubscription)),
}) {
  get activeSubscriptions(): CustomerSubscription[] | undefined {
    return this.customerSubscriptionList?.filter(({ statusCode }) => statusCode === 'Active');
  }

  get vellaraSubscriptionList(): CustomerSubscription[] | undefined {
    return this.activeSubscriptions?.filter(({ isUkVellara }) => isUkVellara);
  }

  get wineCellaroSubscriptionList(): CustomerSubscription[] | undefined {
    return this.activeSubscriptions?.filter(({ subscriptionName }) =>
      /wine ?cellaro/i.test(subscriptionName ?? ''),
    );
  }
}
