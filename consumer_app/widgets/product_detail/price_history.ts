import type { PriceRating } from '../../model/product/price_rating';
import type { Product } from '../../model/product/product';

export interface PricePeriod {
  readonly price: number | undefined;
  /**
   * The price before this one, to show whether the price has risen or fallen. Zero for the oldest of several prices.
   * `undefined` if there is only one price.
   */
  readonly previousPrice: number | undefined;
  readonly startDate: Date | undefined;
  readonly percentage: number | undefined;
  readonly numberOfRatings: number | undefined;
  readonly hideRatings: boolean;
  readonly isCurrent: boolean;
}

export const validPricesOf = ({ currentProductPricesHistory }: Product): readonly PriceRating[] =>
  currentProductPricesHistory?.validPrices ?? [];

/**
 * Returns the price history of a product, newest first. Leaves out prices with 0 ratings. Each earlier price comes with
 * the ratings from the period when it applied, and the current price with the product's own ratings.
 */
export function pricePeriods(product: Product): PricePeriod[] {
  const { buyAgainPercentage, hideRatings = false, numberOfRatings } = product;
  const prices = validPricesOf(product);
  return prices.map((entry, index) => {
    const { positiveRatingPercentage, sorvinPrice: price, startDate } = entry;
    const previous = prices.length > 1 ? (prices[index + 1] ?? { sorvinPrice: 0 }) : undefined;
    const period = {
      price,
      previousPrice: previous?.sorvinPrice,
      startDate,
      isCurrent: index === 0,
    };
    return period.isCurrent
      ? { ...period, percentage: buyAgainPercentage, numberOfRatings, hideRatings }
      : {
          ...period,
          percentage: positiveRatingPercentage,
          numberOfRatings: entry.numberOfRatings,
          hideRatings: false,
        };
  });
}
