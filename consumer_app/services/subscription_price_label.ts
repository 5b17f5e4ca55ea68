import type { SubscriptionProductMetadata } from '../model/subscription/subscription_product_metadata';
import { FormatService } from './format_service';

/** The price as the back end writes it, with the currency's symbol in front. */
export function subscriptionPriceLabel(
  terms: SubscriptionProductMetadata | undefined,
): string | undefined {
  const price = terms?.price?.trim();
  const { currencySymbol } = FormatService.instance();
  if (!price) return undefined;
  return price.startsWith(currencySymbol) ? price : currencySymbol + price;
}
