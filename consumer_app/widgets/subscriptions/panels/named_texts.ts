import type { CustomerSubscription } from '../../../model/subscription/customer_subscription';
import { useProvider } from '../../../shared/provider_container';
import { fill } from '../../../shared/fill';
import { customerProvider } from '../../../top_level_providers';

export const useFirstName = (): string => useProvider(customerProvider)?.firstName ?? '';

/** Inserts the customer's first name. If it isn't known, "All done, #firstName." becomes "All done." */
export const fillFirstName = (firstName: string, text: string): string =>
  fill(firstName === '' ? text.replaceAll(', #firstName', '') : text, { firstName });

export const nameSubscription = (
  { friendlySubscriptionName: subscriptionName = '' }: CustomerSubscription,
  text: string,
): string => fill(text, { subscriptionName });
