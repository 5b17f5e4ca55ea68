import type { CustomerSubscription } from '../../../model/subscription/customer_subscription';

/** Returns the analytics properties of a subscription that the customer opens. */
export const subscriptionProperties = (subscription: CustomerSubscription) => ({
  subscription_name: subscription.subscriptionName,
  product: subscription.mobileProduct?.name,
  product_url: subscription.mobileProduct?.urlString,
  subscription_id: subscription.id?.toString(),
});
