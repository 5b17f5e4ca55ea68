import type { PriceRatingBreakdown } from '../../model/product/price_rating';
import { FormatService } from '../../services/format_service';
import { ProductService } from '../../services/product_service';
import { priceSheetTexts } from '../../strings/uk/product_page_texts';
import { fill } from '../../shared/fill';

/**
 * Returns the rating of a vintage: "90% of 1,200" means that 90% of 1,200 customers would buy it again. `undefined` if
 * the back end has sent no price for the vintage, or only one of the two numbers.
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
