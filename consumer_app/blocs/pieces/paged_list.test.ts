import { installErrorHandler } from '../../shared/error_reporter';
import { fetchAtLeast } from './fetch_at_least';
import { PagedList } from './paged_list';
import type { Page } from './paged_list';

type PageResponse = Page<string, number> | undefined;

/** Creates a `PagedList` whose requests stay in flight until the test responds to them, in any order. */
function createPagedList(idOf?: (item: string) => unknown) {
  const list = new PagedList<string>(0, idOf);
  const requestedCursors: number[] = [];
  const resolvers: ((page: PageResponse | Promise<never>) => void)[] = [];
  const load = async () => {
    const states = list.load(
      (cursor) => {
        requestedCursors.push(cursor);
        return new Promise<PageResponse>((resolve) => void resolvers.push(resolve));
      },
      () => list.items,
    );
    for await (const _ of states);
  };
  const respond = async (request: number, page: PageResponse | Promise<never>) => {
    resolvers[request]!(page);
    await new Promise((resolve) => setTimeout(resolve));
  };
  return { list, requestedCursors, load, respond };
}

test('loads each page once, and retries a failed page', async () => {
  const { list, requestedCursors, load, respond } = createPagedList();
  void load();
  void load();
  await respond(0, { items: ['a'], next: 10 });
  void load();
  void load();
  await respond(1, undefined);
  expect(list).toMatchObject({ items: ['a'], hasFailed: true, hasMore: true });
  void load();
  expect(list.hasFailed).toBe(false);
  await respond(2, { items: ['b'] });
  void load();
  expect(requestedCursors).toEqual([0, 10, 10]);
  expect(list).toMatchObject({ items: ['a', 'b'], hasFailed: false, hasMore: false });
});

test('lists an item once if a page repeats the item, or if the item has moved to the next page', async () => {
  const { list, load, respond } = createPagedList((item) => item);
  void load();
  await respond(0, { items: ['a', 'b', 'b', 'c'], next: 3 });
  void load();
  await respond(1, { items: ['c', 'd'] });
  expect(list.items).toEqual(['a', 'b', 'c', 'd']);
});

test('drops stale responses after `startOver`, and keeps the items until the new first page has loaded', async () => {
  const { list, requestedCursors, load, respond } = createPagedList();
  void load();
  await respond(0, { items: ['old'], next: 10 });
  void load();
  list.startOver();
  void load();
  await respond(1, { items: ['late'], next: 20 });
  expect(list.items).toEqual(['old']);
  await respond(2, { items: ['new'], next: 10 });
  expect(requestedCursors).toEqual([0, 10, 0]);
  expect(list.items).toEqual(['new']);

  list.startOver({ keepsItems: false });
  expect(list.items).toBeUndefined();
});

test('skips an empty page, but ends the list if the next page has the same cursor', async () => {
  const { list, requestedCursors, load, respond } = createPagedList();
  void load();
  await respond(0, { items: [], next: 10 });
  await respond(1, { items: ['a'], next: 20 });
  void load();
  await respond(2, { items: [], next: 20 });
  expect(requestedCursors).toEqual([0, 10, 20]);
  expect(list).toMatchObject({ items: ['a'], hasMore: false });
});

test('stops `fetchAtLeast` if the next page has the same cursor', async () => {
  let requestCount = 0;
  const fetch = async (cursor: number) => {
    if (++requestCount > 9) throw new Error('The same cursor again');
    return cursor < 2 ? { items: [cursor], next: cursor + 1 } : { items: [], next: cursor };
  };
  expect((await fetchAtLeast(fetch, 0, Infinity))?.items).toEqual([0, 1]);
});

test('reports an exception in a request, and sets `hasFailed`', async () => {
  const reported: unknown[] = [];
  installErrorHandler((error) => reported.push(error));
  const { list, load, respond } = createPagedList();
  void load();
  await respond(0, Promise.reject(new Error('unreadable')));
  expect(reported).toEqual([new Error('unreadable')]);
  expect(list).toMatchObject({ hasFailed: true, isLoading: false });
});
