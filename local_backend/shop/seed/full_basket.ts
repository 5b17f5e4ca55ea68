import type { Catalogue } from '../catalogue.ts';
import type { CustomerState } from '../customer_state.ts';
import { takeSample } from '../free_bottles.ts';

/** One of every line that a basket can hold, by the item's address. */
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

/** Replaces what is in the basket, whatever the stock is. */
export function fillBasket(
  customer: CustomerState,
  catalogue: Catalogue,
  wanted?: Record<string, number>,
) {
  const { basket, freeBottles } = customer;
  basket.lines = [];
  basket.expired = [];
  for (const [urlString, quantity] of Object.entries(wanted ?? everyKindOfLine)) {
    const item = catalogue.byUrl(urlString);
    if (!item) throw new Error(`There is no item ${urlString}.`);
    basket.put(item, quantity);
  }
  if (wanted) return;

  const sample = catalogue.byUrl('wine-half-bottle');
  if (sample && freeBottles[0]) takeSample(customer, freeBottles[0], sample);
  for (const [urlString, reason] of [
    ['wine-liked', 'Sold out'],
    ['wine-score-61', 'Offer ended'],
  ]) {
    const back = catalogue.byUrl(urlString ?? '');
    if (back && reason)
      basket.expired.push({ id: back.id, productId: back.id, quantity: 2, reason });
  }
}
