import type { Page } from './paged_list';

/**
 * Loads pages until they contain `minCount` items, or the list ends. Returns them as one page. Use it to reload a list
 * to its previous length, so that the customer keeps their scroll position.
 */
export async function fetchAtLeast<T, Cursor>(
  fetch: (cursor: Cursor) => Promise<Page<T, Cursor> | undefined>,
  cursor: Cursor,
  minCount: number,
): Promise<Page<T, Cursor> | undefined> {
  const page = await fetch(cursor);
  // Also stop if the next page is this page again: the list would never end.
  const isEnd = page?.next === undefined || page.next === cursor;
  if (isEnd || page.items.length >= minCount) return page;
  const rest = await fetchAtLeast(fetch, page.next, minCount - page.items.length);
  return rest && { ...rest, items: [...page.items, ...rest.items] };
}
