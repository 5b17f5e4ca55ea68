import type { Product } from '../../model/product/product';
import type { CompetitorProduct } from '../../model/product/product_detail_response';
import { priceSheetTexts } from '../../strings/uk/product_page_texts';

/** What a competitor, or our own shop, charges for a wine. Our own price has no `date`. */
export interface CompetitiveProduct {
  readonly name: string;
  readonly seller: string;
  readonly price: number;
  readonly date?: Date | undefined;
}

/**
 * Returns our own price for a wine and the current prices of competitors, the highest first. Our price comes before
 * equal prices of competitors.
 */
export function sortCompetitorProducts(
  { name = '', salePrice }: Product,
  competitorProducts: readonly CompetitorProduct[],
): CompetitiveProduct[] {
  const offers = competitorProducts
    .filter((competitor) => competitor.isActive)
    .flatMap(({ wineName = '', formattedSeller, competitorPrices = [] }): CompetitiveProduct[] => {
      const current = competitorPrices.find(({ statusCode }) => statusCode === 'A');
      if (current?.price === undefined) return [];
      const { effectiveDate, price } = current;
      return [{ name: wineName, seller: formattedSeller, price, date: effectiveDate }];
    });
  if (salePrice !== undefined) {
    offers.push({ name, seller: priceSheetTexts.retailer, price: salePrice });
  }
  return offers.sort((one, other) => one.price - other.price).reverse();
}
