import type { Catalogue } from '../catalogue.ts';
import { isRealWine } from '../seed/item.ts';
import type { Product } from '../seed/item.ts';
import { seededNumber } from '../seed/words.ts';
import type { CustomerSubscription } from './customer_subscription.ts';

const offeredWineCount = 14;

/**
 * Returns the wines that the customer can choose in exchange for a bottle of the next case. Includes sold-out wines, so
 * that tests can choose one and the swap fails.
 */
export function swapsFor(
  { id, nextCase, offer }: CustomerSubscription,
  catalogue: Catalogue,
): Product[] {
  if (!offer.allowProductSwap || nextCase.hasNoSwaps) return [];
  const chosen = new Set(nextCase.lines?.map(({ url }) => url));
  return catalogue.items
    .filter(isRealWine)
    .filter(({ urlString }) => !chosen.has(urlString))
    .filter(({ hasNoPicture, sorvinOnly }) => !hasNoPicture && !sorvinOnly)
    .toSorted((a, b) => seededNumber(`${id} ${a.name}`, 999) - seededNumber(`${id} ${b.name}`, 999))
    .filter(({ stockLevel }, index) => index < offeredWineCount || stockLevel === 0);
}

/** Swaps one bottle. Returns false if it isn't in the case. */
export function swapBottle(
  { nextCase }: CustomerSubscription,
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
  const existingLine = find(to);
  if (existingLine) existingLine.quantity += 1;
  else lines.splice(lines.indexOf(line) + 1, 0, { url: to, quantity: 1, isFree });
  nextCase.lines = lines.filter(({ quantity }) => quantity > 0);
  return true;
}
