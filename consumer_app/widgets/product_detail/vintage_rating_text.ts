import type { PriceRatingBreakdown } from '../../model/product/price_rating';
import { FormatService } from '../../services/format_service';
import { ProductService } from '../../services/product_service';
import { priceSheetTexts } from '../../strings/uk/product_page_texts';
import { fill } from '../../shared/fill';

/**
 * Returns a text with the share of customers who would buy a vintage again, and the number of ratings. `undefined` if
 * the vintage never had a price, or if only one of the two numbers is known.
 */
export function vintageRatingText(
  { prices = [] }: PriceRatingBreakdown,
  hideRatings: boolean,
): string | undefined {
  const latest = prices.find((price) => price !== undefined);
  if (!latest) return undefined;
  const { shareOfRatings, tooEarlyToTell } = priceSheetTexts;
  const [share, ratings] = ProductService.instance().buyItAgain(latest);
  if (hideRatings || (!share && !ratings)) return tooEarlyToTell;
  if (share === undefined || ratings === undefined) return undefined;
  const number = FormatService.instance().formatNumber(ratings);
  return fill(shareOfRatings, { share: String(share), number });
}
