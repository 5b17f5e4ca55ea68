import type { Catalogue } from '../catalogue.ts';
import type { CustomerState } from '../customer_state.ts';
import { chooseSample } from '../free_bottles.ts';

/** A basket with many kinds of items, such as a pre-order or a voucher: each item's `urlString`, and its quantity. */
const everyKindOfLine: Record<string, number> = {
  'marisol-vega-garnacha-2023': 2,
  'wine-one-left': 3,
  'wine-special-delivery': 1,
  'case-special-delivery': 1,
  'case-pre-order': 1,
  'non-wine-gift-voucher': 1,
  'wine-sold-out-two-alternates': 2,
  'wine-sold-out': 1,
};

/** Replaces the content of the basket, even if there isn't enough in stock. */
export function fillBasket(
  customer: CustomerState,
  catalogue: Catalogue,
  quantities?: Record<string, number>,
) {
  const { basket, freeBottles } = customer;
  basket.lines = [];
  basket.expired = [];
  for (const [urlString, quantity] of Object.entries(quantities ?? everyKindOfLine)) {
    const item = catalogue.byUrl(urlString);
    if (!item) throw new Error(`There is no item ${urlString}.`);
    basket.put(item, quantity);
  }
  if (quantities) return;

  const sample = catalogue.byUrl('wine-half-bottle');
  if (sample && freeBottles[0]) chooseSample(customer, freeBottles[0], sample);
  for (const [urlString, quantity, reason] of [
    ['wine-liked', 2, 'Sold out'],
    // The app offers to add this wine again, because one bottle is in stock. Adding it fails, because `everyKindOfLine`
    // has already put three bottles into the basket.
    ['wine-one-left', 1, 'Sold out'],
    ['wine-score-61', 2, 'Offer ended'],
  ] as const) {
    const item = catalogue.byUrl(urlString);
    if (item) basket.expired.push({ id: item.id, productId: item.id, quantity, reason });
  }
}
