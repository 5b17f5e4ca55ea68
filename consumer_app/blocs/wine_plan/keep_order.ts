import type { Product } from '../../model/product/product';

/** A wine takes the place of the one that it was swapped for, wherever the back end puts it. */
export function keepOrder(
  held: readonly Product[] | undefined,
  found: Product[] | undefined,
): Product[] | undefined {
  if (!held?.length || held.length !== found?.length) return found;
  const missingIn = (wines: readonly Product[]) => (wine: Product) =>
    !wines.some(({ id }) => id === wine.id);
  const place = held.findIndex(missingIn(found));
  const added = found.find(missingIn(held));
  return place < 0 || !added ? found : held.with(place, added);
}
