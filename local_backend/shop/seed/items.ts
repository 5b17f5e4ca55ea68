import { seedCases } from './cases.ts';
import type { Item } from './item.ts';
import { seedProducts } from './products.ts';

/** All products and cases. The `urlString` of a special item says what it is for: `wine-one-left`, `case-pre-order`. */
export const seedItems: Item[] = [...seedProducts, ...seedCases];
