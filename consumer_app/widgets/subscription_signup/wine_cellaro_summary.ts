import type { SignupChoice } from '../../model/subscription/signup_choice';
import { SubscriptionFrequency } from '../../model/subscription/subscription_frequency';
import { wineCellaroTexts } from '../../strings/uk/wine_cellaro_texts';
import { fill } from '../../shared/fill';

/** Describes the chosen quantity, price range and frequency in one sentence. */
export const wineCellaroSummary = ({ frequency, pricePoint, quantity }: SignupChoice): string =>
  fill(wineCellaroTexts.subscriptionSummary, {
    quantity: String(quantity),
    priceRange: pricePoint.formattedPriceRange,
    frequency: SubscriptionFrequency.getFrequencyText(frequency, { lowercase: true }),
  });
