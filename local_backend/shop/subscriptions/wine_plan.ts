import type { Catalogue } from '../catalogue.ts';
import { isWineOnSale } from '../seed/item.ts';
import type { Product } from '../seed/item.ts';
import { pick } from '../seed/words.ts';

/** What can be chosen for a wine plan, each by its id. */
export const wineplanOptions = {
  sizes: [
    { id: 1, size: 6 },
    { id: 2, size: 12 },
    { id: 3, size: 18 },
  ],
  frequencies: [
    { id: 1, frequency: 1, friendlyName: 'Every month' },
    { id: 2, frequency: 2, friendlyName: 'Every two months' },
    { id: 3, frequency: 3, friendlyName: 'Every three months' },
  ],
  tiers: [
    { id: 1, name: 'EVERYDAY', friendlyName: 'Everyday' },
    { id: 2, name: 'SWEET', friendlyName: 'Sweet spot' },
    { id: 3, name: 'FINE', friendlyName: 'Fine' },
  ],
  types: [
    { id: 1, typeCode: 'MIXED', friendlyName: 'Mixed' },
    { id: 2, typeCode: 'RED', friendlyName: 'Reds' },
    { id: 3, typeCode: 'WHITE', friendlyName: 'Whites' },
  ],
};

/** The older kind of subscription. */
export interface WinePlan {
  sizeId: number;
  frequencyId: number;
  tierId: number;
  typeId: number;
  price: number;
  /** "p" before the case is sent, "a" while it can be changed, "x" once it cannot. */
  statusCode: 'p' | 'a' | 'x';
  /** In days from now. */
  dueIn: number;
  /** Cases that were left out. Every skip takes one more. */
  skips?: number;
  /** What was chosen in the place of another wine, by that one's address. */
  swapped?: Record<string, string>;
  /** Some back ends answer a skip without the date that follows. */
  keepsDateFromSkips?: boolean;
}

const isIn = (tierId: number, { salePrice }: Product): boolean =>
  tierId === 1 ? salePrice < 12 : tierId === 2 ? salePrice < 20 : true;

/** Two bottles each. */
const winesIn = ({ sizeId }: WinePlan): number =>
  (wineplanOptions.sizes.find(({ id }) => id === sizeId)?.size ?? 12) / 2;

const choiceFor = ({ tierId }: WinePlan, catalogue: Catalogue): Product[] =>
  catalogue.items
    .filter(isWineOnSale)
    .filter((item) => !item.hasNoPicture && !item.sorvinOnly && item.stockLevel > 0)
    .filter((item) => isIn(tierId, item))
    .toSorted((a, b) => pick(a.name, 999) - pick(b.name, 999));

/** The wines of the next case. */
export function winePlanCase(plan: WinePlan, catalogue: Catalogue): Product[] {
  const chosen = choiceFor(plan, catalogue).slice(0, winesIn(plan));
  return chosen.map((item) => {
    const other = catalogue.byUrl(plan.swapped?.[item.urlString] ?? '');
    return (other as Product | undefined) ?? item;
  });
}

/** What can take the place of any of them. */
export const winePlanSwaps = (plan: WinePlan, catalogue: Catalogue): Product[] => {
  const inCase = winePlanCase(plan, catalogue);
  return choiceFor(plan, catalogue)
    .filter((item) => !inCase.includes(item))
    .slice(0, 14);
};

/** False when that is not possible. */
export function swapWine(
  plan: WinePlan,
  catalogue: Catalogue,
  from: unknown,
  to: unknown,
): boolean {
  const place = winePlanCase(plan, catalogue).findIndex(({ id }) => id === from);
  const first = choiceFor(plan, catalogue)[place];
  const chosen = winePlanSwaps(plan, catalogue).find(({ id }) => id === to);
  if (!first || !chosen || plan.statusCode === 'x') return false;
  plan.swapped = { ...plan.swapped, [first.urlString]: chosen.urlString };
  return true;
}

/** The next case is the one after it. */
export function skipWinePlan(plan: WinePlan): void {
  const frequency = wineplanOptions.frequencies.find(
    ({ id }) => id === plan.frequencyId,
  )?.frequency;
  plan.skips = (plan.skips ?? 0) + 1;
  plan.dueIn += 30 * (frequency ?? 1);
}
