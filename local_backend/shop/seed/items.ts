import { seedCases } from './cases.ts';
import type { Item } from './item.ts';
import { seedProducts } from './products.ts';

/**
 * All that is on sale. What is special about an item stands in its address: `wine-one-left`,
 * `case-pre-order`, `non-wine-gift-voucher`.
 */
export const seedItems: Item[] = [...seedProducts, ...seedCases];
