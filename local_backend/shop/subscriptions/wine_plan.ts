import type { Catalogue } from '../catalogue.ts';
import { isRealWine } from '../seed/item.ts';
import type { Product } from '../seed/item.ts';
import { seededNumber } from '../seed/words.ts';

/** The options of a wine plan. Requests contain their ids. */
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

/** An older kind of subscription. */
export interface WinePlan {
  sizeId: number;
  frequencyId: number;
  tierId: number;
  typeId: number;
  price: number;
  /** What the customer can do with the next case. "p": see, change or skip it. "a": only skip it. "x": nothing. */
  statusCode: 'p' | 'a' | 'x';
  /** Days until the next case is due. */
  dueIn: number;
  /** How many cases the customer has skipped. A resent skip request skips another case. */
  skips?: number;
  /** For each wine that the customer has swapped: its `urlString`, and that of the new wine. */
  swapped?: Record<string, string>;
  /** Simulates back ends that don't return the new date after a skip. */
  keepsDateFromSkips?: boolean;
}

const isInTier = (tierId: number, { salePrice }: Product): boolean =>
  tierId === 1 ? salePrice < 12 : tierId === 2 ? salePrice < 20 : true;

/** Returns how many different wines the case contains. There are two bottles of each. */
const wineCountOf = ({ sizeId }: WinePlan): number =>
  (wineplanOptions.sizes.find(({ id }) => id === sizeId)?.size ?? 12) / 2;

const winesOfTier = ({ tierId }: WinePlan, catalogue: Catalogue): Product[] =>
  catalogue.items
    .filter(isRealWine)
    .filter((item) => !item.hasNoPicture && !item.sorvinOnly && item.stockLevel > 0)
    .filter((item) => isInTier(tierId, item))
    .toSorted((a, b) => seededNumber(a.name, 999) - seededNumber(b.name, 999));

/** Returns the wines in the next case. */
export function winePlanCase(plan: WinePlan, catalogue: Catalogue): Product[] {
  const chosen = winesOfTier(plan, catalogue).slice(0, wineCountOf(plan));
  return chosen.map((item) => {
    const replacement = catalogue.byUrl(plan.swapped?.[item.urlString] ?? '');
    return (replacement as Product | undefined) ?? item;
  });
}

/** Returns the wines offered as replacements. Each of them can replace any wine in the next case. */
export const winePlanSwaps = (plan: WinePlan, catalogue: Catalogue): Product[] => {
  const inCase = winePlanCase(plan, catalogue);
  return winesOfTier(plan, catalogue)
    .filter((item) => !inCase.includes(item))
    .slice(0, 14);
};

/** Replaces a wine in the next case. Returns false if that isn't possible. */
export function swapWine(
  plan: WinePlan,
  catalogue: Catalogue,
  from: unknown,
  to: unknown,
): boolean {
  const index = winePlanCase(plan, catalogue).findIndex(({ id }) => id === from);
  const original = winesOfTier(plan, catalogue)[index];
  const replacement = winePlanSwaps(plan, catalogue).find(({ id }) => id === to);
  if (!original || !replacement || plan.statusCode === 'x') return false;
  plan.swapped = { ...plan.swapped, [original.urlString]: replacement.urlString };
  return true;
}

/** Skips the next case, so that the following one becomes the next. */
export function skipWinePlan(plan: WinePlan): void {
  const frequency = wineplanOptions.frequencies.find(
    ({ id }) => id === plan.frequencyId,
  )?.frequency;
  plan.skips = (plan.skips ?? 0) + 1;
  plan.dueIn += 30 * (frequency ?? 1);
}
