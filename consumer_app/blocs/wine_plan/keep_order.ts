import type { Product } from '../../model/product/product';

/**
 * After a swap, returns the wines of the reloaded case in their previous order. The new wine gets the position of the
 * replaced one, even if the back end lists it elsewhere.
 */
export function keepOrder(
  held: readonly Product[] | undefined,
  found: Product[] | undefined,
): Product[] | undefined {
  if (!held?.length || held.length !== found?.length) return found;
  const missingIn = (wines: readonly Product[]) => (wine: Product) =>
    !wines.some(({ id }) => id === wine.id);
  const isGone = missingIn(found);
  const added = found.filter(missingIn(held));
  if (added.length === 0 || added.length !== held.filter(isGone).length) return found;
  return held.map((wine) => (isGone(wine) ? added.shift()! : wine));
}
