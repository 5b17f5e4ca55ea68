import type { CustomerSubscription } from '../../../model/subscription/customer_subscription';
import { cancelTexts } from '../../../strings/uk/subscription_panel_texts';

/** What is said to somebody who leaves. The first that holds counts. */
export function cancelTextsFor(subscription: CustomerSubscription) {
  const { kinds } = cancelTexts;
  if (subscription.isUkVellara) return kinds.vellara;
  if (subscription.isStelvo) return kinds.stelvo;
  if (subscription.subscriptionProductPricing?.caseProduct) return kinds.clubCase;
  return subscription.isWineCellaro ? kinds.wineCellaro : kinds.other;
}
