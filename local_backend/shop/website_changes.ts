import type { CustomerState } from './customer_state.ts';
import type { CustomerDetails } from './seed/customer.ts';
import { noTaste, type Taste } from './seed/tastes.ts';
import type { CustomerSubscription } from './subscriptions/customer_subscription.ts';
import type { WinePlan } from './subscriptions/wine_plan.ts';
import { changeTaste } from './taste.ts';

/** Changes that a customer makes on the website. The app shows the previous values until it reloads them. */
export interface WebsiteChanges {
  details?: Partial<CustomerDetails>;
  /** Changed values of subscriptions, by the id of the subscription. */
  subscriptions?: Record<number, Partial<CustomerSubscription>>;
  taste?: Partial<Taste>;
  winePlan?: Partial<WinePlan>;
}

/**
 * Applies the changes and returns true. If the customer doesn't have a subscription or wine plan that should change,
 * returns false and changes nothing.
 */
export function changeOnWebsite(
  customer: CustomerState,
  { details = {}, subscriptions = {}, taste, winePlan }: WebsiteChanges,
): boolean {
  const changes = Object.entries(subscriptions).map(([id, values]) => ({
    subscription: customer.subscriptions.find((each) => String(each.id) === id),
    values,
  }));
  if ((winePlan && !customer.winePlan) || changes.some(({ subscription }) => !subscription))
    return false;
  Object.assign(customer.details, details);
  if (taste) customer.taste = changeTaste(customer.taste ?? noTaste, taste);
  Object.assign(customer.winePlan ?? {}, winePlan);
  for (const { subscription, values } of changes) Object.assign(subscription!, values);
  return true;
}
