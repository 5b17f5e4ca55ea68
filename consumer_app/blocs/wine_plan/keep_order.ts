import type { Product } from '../../model/product/product';

/**
 * After a swap, returns the wines of the reloaded case in their previous order. The new wine gets the position of the
 * replaced one, even if the back end lists it elsewhere.
 */
export function keepOrder(
  previous: readonly Product[] | undefined,
  reloaded: Product[] | undefined,
): Product[] | undefined {
  if (!previous?.length || previous.length !== reloaded?.length) return reloaded;
  const missingIn = (wines: readonly Product[]) => (wine: Product) =>
    !wines.some(({ id }) => id === wine.id);
  const isReplaced = missingIn(reloaded);
  const newWines = reloaded.filter(missingIn(previous));
  if (newWines.length === 0 || newWines.length !== previous.filter(isReplaced).length)
    return reloaded;
  return previous.map((wine) => (isReplaced(wine) ? newWines.shift()! : wine));
}
