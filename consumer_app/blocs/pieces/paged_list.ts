import { undefinedOnError } from './undefined_on_error';

export interface Page<T, P> {
  readonly items: readonly T[];
  /** Where the next page begins. Missing in the last page. */
  readonly next?: P | undefined;
}

/** What a list view needs, for lists with and without pages. */
export interface ListSource<T> {
  /** `undefined` until the first page is loaded. */
  readonly items: readonly T[] | undefined;
  readonly hasMore: boolean;
  /** True if the latest page could not be loaded. */
  readonly hasFailed: boolean;
}

/**
 * A list that loads more pages while the customer scrolls (infinite scroll). Never loads a page twice at the same time,
 * and drops stale responses after `startOver`. `P` is the type of a place, which says where a page begins: a page
 * number, an offset, or the last item before the page.
 */
export class PagedList<T, P = number> implements ListSource<T> {
  /** A new array after each change, so that views notice it. */
  items: readonly T[] | undefined;
  hasFailed = false;
  isLoading = false;
  /** Increases when a new list replaces the old one. Views then scroll back to the first item. */
  resetKey = 0;
  /** A new object after each `startOver`. A response is stale if this has changed since its request. */
  start = {};
  private next: P | undefined;
  private isFirstPage = true;

  constructor(
    private readonly firstPlace: P,
    /** Returns the id of an item. Set it to drop duplicates, which occur when rows shift between two page loads. */
    private readonly idOf?: (item: T) => unknown,
  ) {
    this.next = firstPlace;
  }

  get hasMore(): boolean {
    return this.next !== undefined;
  }

  /**
   * Makes the next `load` begin with the first page, or at `place`. Until that has loaded, the old items stay. Set
   * `keepsItems` to false if they don't match the new query.
   */
  startOver({
    keepsItems = true,
    place = this.firstPlace,
  }: { keepsItems?: boolean; place?: P } = {}): void {
    this.start = {};
    this.next = place;
    this.isFirstPage = true;
    this.isLoading = this.hasFailed = false;
    if (!keepsItems) this.items = undefined;
  }

  remove(isGone: (item: T) => boolean): void {
    this.items = this.items?.filter((item) => !isGone(item));
  }

  /**
   * Loads the next page, or the one that failed. Does nothing while a page is loading, or after the last page. Emits a
   * state when the request begins, and when it ends. Use it in an event handler:
   * `yield* this.posts.load((place) => fetch(place), () => new WallPostState())`.
   */
  async *load<S>(
    fetch: (place: P) => Promise<Page<T, P> | undefined>,
    state: () => S,
  ): AsyncGenerator<S> {
    const { next: place, start } = this;
    if (this.isLoading || place === undefined) return;
    this.isLoading = true;
    this.hasFailed = false;
    // Sent before the first state, so that the request is already in flight while the page renders.
    const loading = undefinedOnError(this.fetchFilled(fetch, place, start));
    yield state();
    this.store(await loading, start);
    if (start === this.start) yield state();
  }

  /**
   * Removes duplicates, which occur when rows shift between two page loads. Also checks for duplicates within the page,
   * because `fetchAtLeast` merges several pages into one.
   */
  private withoutKnown(page: Page<T, P> | undefined): Page<T, P> | undefined {
    const { idOf, isFirstPage, items = [] } = this;
    if (!page || !idOf) return page;
    const known = new Set(isFirstPage ? [] : items.map(idOf));
    const isNew = (item: T) => {
      const id = idOf(item);
      const isKnown = id !== undefined && known.has(id);
      known.add(id);
      return !isKnown;
    };
    return { ...page, items: page.items.filter(isNew) };
  }

  /**
   * Skips empty pages that have a next page. Otherwise the list would end there, since it loads more only when the
   * customer scrolls.
   */
  private async fetchFilled(
    fetch: (place: P) => Promise<Page<T, P> | undefined>,
    place: P,
    start: object,
  ): Promise<Page<T, P> | undefined> {
    let page = this.withoutKnown(await fetch(place));
    let from = place;
    while (page?.items.length === 0 && page.next !== undefined && page.next !== from) {
      if (start !== this.start) return undefined;
      from = page.next;
      page = this.withoutKnown(await fetch(from));
    }
    // If the page is still empty, end the list, even if the response names a next page.
    return page?.items.length === 0 ? { items: [] } : page;
  }

  private store(page: Page<T, P> | undefined, start: object): void {
    if (start !== this.start) return;
    this.isLoading = false;
    this.hasFailed = !page;
    if (!page) return;
    if (this.isFirstPage) this.resetKey += 1;
    this.items = [...(this.isFirstPage ? [] : (this.items ?? [])), ...page.items];
    this.isFirstPage = false;
    this.next = page.next;
  }
}
