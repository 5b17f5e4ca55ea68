import type { Catalogue } from '../catalogue.ts';
import { isWineOnSale } from '../seed/item.ts';
import type { Product } from '../seed/item.ts';
import { pick } from '../seed/words.ts';
import type { HeldSubscription } from './held_subscription.ts';

const offeredWines = 14;

/**
 * Returns the wines that can replace a bottle of the next case. Some of them have sold out, to test a swap that fails.
 */
export function swapsFor(
  { id, nextCase, offer }: HeldSubscription,
  catalogue: Catalogue,
): Product[] {
  if (!offer.allowProductSwap || nextCase.hasNoSwaps) return [];
  const chosen = new Set(nextCase.lines?.map(({ url }) => url));
  return catalogue.items
    .filter(isWineOnSale)
    .filter(({ urlString }) => !chosen.has(urlString))
    .filter(({ hasNoPicture, sorvinOnly }) => !hasNoPicture && !sorvinOnly)
    .toSorted((a, b) => pick(`${id} ${a.name}`, 999) - pick(`${id} ${b.name}`, 999))
    .filter(({ stockLevel }, index) => index < offeredWines || stockLevel === 0);
}

/** Swaps one bottle. Returns false if it isn't in the case. */
export function swapBottle(
  { nextCase }: HeldSubscription,
  from: string,
  to: string,
  isFree: boolean,
): boolean {
  const lines = nextCase.lines ?? [];
  const find = (url: string) =>
    lines.find((line) => line.url === url && Boolean(line.isFree) === isFree);
  const line = find(from);
  if (!line) return false;
  line.quantity -= 1;
  const known = find(to);
  if (known) known.quantity += 1;
  else lines.splice(lines.indexOf(line) + 1, 0, { url: to, quantity: 1, isFree });
  nextCase.lines = lines.filter(({ quantity }) => quantity > 0);
  return true;
}
