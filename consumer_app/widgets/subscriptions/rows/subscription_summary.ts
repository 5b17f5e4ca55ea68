import type { CustomerSubscription } from '../../../model/subscription/customer_subscription';
import { SubscriptionFrequency } from '../../../model/subscription/subscription_frequency';
import { subscriptionRowTexts } from '../../../strings/uk/subscription_row_texts';
import { sharedSubscriptionTexts } from '../../../strings/uk/shared_subscription_texts';
import { fillCount } from '../../../shared/fill';

/** Returns the number of bottles, the frequency and the price range in one line. Leaves out unknown values. */
export function subscriptionSummary(subscription: CustomerSubscription): string {
  const { frequency = 0, isStelvo, quantity = 0, selectedPricePoint } = subscription;
  const bottles = quantity > 0 && fillCount(sharedSubscriptionTexts.bottles, quantity);
  const oneMonthText = sharedSubscriptionTexts.monthly;
  const terms = isStelvo
    ? [subscriptionRowTexts.everyVintage]
    : [
        frequency > 0 && SubscriptionFrequency.getFrequencyText(frequency, { oneMonthText }),
        selectedPricePoint?.description && selectedPricePoint.formattedPriceRange,
      ];
  return [bottles, ...terms].filter(Boolean).join(' | ');
}
