import { undefinedOnError } from './undefined_on_error';

export interface Page<T, Cursor> {
  readonly items: readonly T[];
  /** Where the next page begins. Missing in the last page. */
  readonly next?: Cursor | undefined;
}

/** What a list view reads from a list, whether the list loads page by page or as a whole. */
export interface ListSource<T> {
  /** `undefined` until the first page is loaded. */
  readonly items: readonly T[] | undefined;
  readonly hasMore: boolean;
  /** True if the latest page could not be loaded. */
  readonly hasFailed: boolean;
}

/**
 * A list that loads more pages while the customer scrolls (infinite scroll). Loads one page at a time. After
 * `startOver`, drops the response to an earlier request. A cursor says where a page begins: it can be a page number, an
 * offset, or the id of the last item before the page.
 */
export class PagedList<T, Cursor = number> implements ListSource<T> {
  /** The items loaded so far. A new array after each change, so that views notice it. */
  items: readonly T[] | undefined;
  hasFailed = false;
  isLoading = false;
  /**
   * Increases each time a first page has loaded, such as after `startOver`. A shelf with `useListController` then
   * returns to its start.
   */
  resetKey = 0;
  /** Increases with each `startOver`. A response is stale if this has changed since its request. */
  generation = 0;
  private next: Cursor | undefined;
  private isFirstPage = true;

  constructor(
    private readonly firstCursor: Cursor,
    /** Returns the id of an item. If set, the list drops duplicates, which occur when rows shift between page loads. */
    private readonly idOf?: (item: T) => unknown,
  ) {
    this.next = firstCursor;
  }

  get hasMore(): boolean {
    return this.next !== undefined;
  }

  /**
   * Makes the next `load` begin with the first page, or at `cursor`. The old items stay until that page has loaded. Set
   * `keepsItems` to false to remove them at once, for example if they don't match a new query.
   */
  startOver({
    keepsItems = true,
    cursor = this.firstCursor,
  }: { keepsItems?: boolean; cursor?: Cursor } = {}): void {
    this.generation += 1;
    this.next = cursor;
    this.isFirstPage = true;
    this.isLoading = this.hasFailed = false;
    if (!keepsItems) this.items = undefined;
  }

  remove(shouldRemove: (item: T) => boolean): void {
    this.items = this.items?.filter((item) => !shouldRemove(item));
  }

  /**
   * Loads the next page, or the one that failed. Does nothing while a page is loading, or after the last page. Emits a
   * state when the request begins, and when it ends, unless the response is stale. Use it in an event handler:
   * `yield* this.posts.load((cursor) => fetch(cursor), () => new WallPostState())`.
   */
  async *load<S>(
    fetch: (cursor: Cursor) => Promise<Page<T, Cursor> | undefined>,
    state: () => S,
  ): AsyncGenerator<S> {
    const { next: cursor, generation } = this;
    if (this.isLoading || cursor === undefined) return;
    this.isLoading = true;
    this.hasFailed = false;
    // Send the request before emitting the first state, so that it is already in flight while the page renders.
    const loading = undefinedOnError(this.fetchNonEmpty(fetch, cursor, generation));
    yield state();
    this.applyPage(await loading, generation);
    if (generation === this.generation) yield state();
  }

  /**
   * Removes duplicates, which occur when rows shift between two page loads. Also checks for duplicates within the page,
   * because `fetchAtLeast` merges several pages into one.
   */
  private withoutDuplicates(page: Page<T, Cursor> | undefined): Page<T, Cursor> | undefined {
    const { idOf, isFirstPage, items = [] } = this;
    if (!page || !idOf) return page;
    const knownIds = new Set(isFirstPage ? [] : items.map(idOf));
    const isNew = (item: T) => {
      const id = idOf(item);
      const isKnown = id !== undefined && knownIds.has(id);
      knownIds.add(id);
      return !isKnown;
    };
    return { ...page, items: page.items.filter(isNew) };
  }

  /**
   * Skips empty pages that have a next page. After an empty page, the customer could not scroll, so the list would
   * never load the next one.
   */
  private async fetchNonEmpty(
    fetch: (cursor: Cursor) => Promise<Page<T, Cursor> | undefined>,
    cursor: Cursor,
    generation: number,
  ): Promise<Page<T, Cursor> | undefined> {
    let page = this.withoutDuplicates(await fetch(cursor));
    let pageCursor = cursor;
    while (page?.items.length === 0 && page.next !== undefined && page.next !== pageCursor) {
      if (generation !== this.generation) return undefined;
      pageCursor = page.next;
      page = this.withoutDuplicates(await fetch(pageCursor));
    }
    // This page is empty only if no page follows it, or if `next` is its own cursor. End the list in both cases.
    return page?.items.length === 0 ? { items: [] } : page;
  }

  private applyPage(page: Page<T, Cursor> | undefined, generation: number): void {
    if (generation !== this.generation) return;
    this.isLoading = false;
    this.hasFailed = !page;
    if (!page) return;
    if (this.isFirstPage) this.resetKey += 1;
    this.items = [...(this.isFirstPage ? [] : (this.items ?? [])), ...page.items];
    this.isFirstPage = false;
    this.next = page.next;
  }
}
