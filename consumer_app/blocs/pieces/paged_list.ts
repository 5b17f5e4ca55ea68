import { undefinedOnError } from './undefined_on_error';

export interface Page<T, P> {
  readonly items: readonly T[];
  /** Where the next page begins. The last page has none. */
  readonly next?: P | undefined;
}

/** What a view of a list has to know, whether the list comes in pages or at once. */
export interface ListSource<T> {
  /** None until the first page has come. */
  readonly items: readonly T[] | undefined;
  readonly hasMore: boolean;
  /** Whether the page that was asked for last could not be loaded. */
  readonly hasFailed: boolean;
}

/**
 * A list that loads on. A place is whatever the back end calls the begin of a page: a number, an offset, or the
 * last item before it. Each place is asked for once at a time, a page of an earlier start is dropped, and what
 * has come stays until its successor is there.
 */
export class PagedList<T, P = number> implements ListSource<T> {
  /** Another array with each page, so that views notice. */
  items: readonly T[] | undefined;
  hasFailed = false;
  isLoading = false;
  /** Another number whenever a new list has taken the place of the old one: views begin with its first item. */
  resetKey = 0;
  /** Another object with each start: it tells whether something still belongs to this list. */
  start = {};
  private next: P | undefined;
  private isFirstPage = true;

  constructor(
    private readonly firstPlace: P,
    /** For lists in which others can move up meanwhile, so that a page begins with the end of the last one. */
    private readonly idOf?: (item: T) => unknown,
  ) {
    this.next = firstPlace;
  }

  get hasMore(): boolean {
    return this.next !== undefined;
  }

  /**
   * Begins with the first page again, or with a later one. The old items stay until then, unless they answer
   * another question.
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

  /** Takes out what no longer exists. */
  remove(isGone: (item: T) => boolean): void {
    this.items = this.items?.filter((item) => !isGone(item));
  }

  /**
   * Loads the next page, or the one that failed. For a bloc's handler, which hands on a state whenever something
   * has changed: `yield* this.posts.load((place) => fetch(place), () => new WallPostState())`. Nothing comes
   * while the page is on its way already, and after the last one.
   */
  async *load<S>(
    fetch: (place: P) => Promise<Page<T, P> | undefined>,
    state: () => S,
  ): AsyncGenerator<S> {
    const { next: place, start } = this;
    if (this.isLoading || place === undefined) return;
    this.isLoading = true;
    this.hasFailed = false;
    // Before the first state, so that the request leaves while the page is still being rendered.
    const loading = undefinedOnError(this.fetchFilled(fetch, place, start));
    yield state();
    this.store(await loading, start);
    if (start === this.start) yield state();
  }

  /** Leaves out what stands in the list already. A list that is read again comes as one page, made of several. */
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

  /** A page can be empty although more follow: nobody would ever scroll to its end. */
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
    // More of the same place would never come to an end.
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
