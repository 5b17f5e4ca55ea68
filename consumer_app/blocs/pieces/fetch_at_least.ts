import type { Page } from './paged_list';

/** A list that is read again has to be as long as it was: the customer may look at its end. */
export async function fetchAtLeast<T, P>(
  fetch: (place: P) => Promise<Page<T, P> | undefined>,
  place: P,
  least: number,
): Promise<Page<T, P> | undefined> {
  const page = await fetch(place);
  // More of the same place would never come to an end.
  const isEnd = page?.next === undefined || page.next === place;
  if (isEnd || page.items.length >= least) return page;
  const rest = await fetchAtLeast(fetch, page.next, least - page.items.length);
  return rest && { ...rest, items: [...page.items, ...rest.items] };
}
