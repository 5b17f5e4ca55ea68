import type { SubscriptionProductMetadata } from '../model/subscription/subscription_product_metadata';
import { FormatService } from './format_service';

/** Returns the back end's price, with the currency symbol in front. */
export function subscriptionPriceLabel(
  terms: SubscriptionProductMetadata | undefined,
): string | undefined {
  const price = terms?.price?.trim();
  const { currencySymbol } = FormatService.instance();
  if (!price) return undefined;
  return price.startsWith(currencySymbol) ? price : currencySymbol + price;
}
