import type { CustomerSubscription } from '../../../model/subscription/customer_subscription';
import { cancelTexts } from '../../../strings/uk/subscription_panel_texts';

/** Returns the texts for cancelling this type of subscription. If several types match, the first match counts. */
export function cancelTextsFor(subscription: CustomerSubscription) {
  const { kinds } = cancelTexts;
  if (subscription.isUkVellara) return kinds.vellara;
  if (subscription.isStelvo) return kinds.stelvo;
  if (subscription.subscriptionProductPricing?.caseProduct) return kinds.clubCase;
  return subscription.isWineCellaro ? kinds.wineCellaro : kinds.other;
}
