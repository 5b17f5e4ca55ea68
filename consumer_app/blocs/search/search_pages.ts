import { SearchPageResult } from '../../model/search/search_page_result';
import { SearchResult, resultLists } from '../../model/search/search_result';
import type { ResultItem } from '../../model/search/search_result';
import { resultsPerPage } from '../../services/search_service';

const batchTime = 500;

/**
 * The pages of one search. They are numbered from 0, may arrive in any order, and are shown as far as
 * none is missing.
 */
export class SearchPages {
  /** All that can be shown, as one page. */
  merged: SearchPageResult | undefined;
  /** Another number means another search, for which late pages are not meant. */
  edition = 0;
  private readonly pages = new Map<number, SearchPageResult>();
  private readonly requested = new Set<number>();
  private readonly indexes = new Set<number>();
  private timer: ReturnType<typeof setTimeout> | undefined;

  constructor(private readonly requestPage: (pageIndex: number) => void) {}

  /** The ways to narrow the results down stay until the first page brings its own. */
  startAnew(): void {
    this.edition += 1;
    this.pages.clear();
    this.requested.clear();
    this.indexes.clear();
    this.merged?.search?.clearResults();
  }

  forget(): void {
    this.startAnew();
    this.merged = undefined;
  }

  store(page: SearchPageResult, pageIndex: number): SearchPageResult {
    this.pages.set(pageIndex, page);
    this.requested.delete(pageIndex);
    return (this.merged = this.merge());
  }

  /** Whether the search has found more than what can be shown. */
  get hasMore(): boolean {
    return this.firstMissing < this.pageCount;
  }

  /** The list has made this item. Once there are some, the pages that they call for are requested. */
  noteIndex(index: number): void {
    this.indexes.add(index);
    this.timer ??= setTimeout(() => this.requestPages(), batchTime);
  }

  dispose(): void {
    clearTimeout(this.timer);
  }

  private requestPages(): void {
    this.timer = undefined;
    const { firstMissing, pageCount } = this;
    const length = this.merged?.search?.results.length ?? 0;
    for (const index of this.indexes) {
      // Pages can be shorter than usual, so at the end of the list only the missing one counts.
      const page = index < length ? Math.floor((index + 1) / resultsPerPage) : firstMissing;
      if (page >= pageCount || this.pages.has(page) || this.requested.has(page)) continue;
      this.requested.add(page);
      this.requestPage(page);
    }
    this.indexes.clear();
  }

  private get firstMissing(): number {
    let page = 0;
    while (this.pages.has(page)) page++;
    return page;
  }

  private get pageCount(): number {
    return Math.ceil((this.merged?.search?.totalResults ?? 0) / resultsPerPage);
  }

  private merge(): SearchPageResult {
    const first = this.pages.values().next().value;
    const search = new SearchResult(first?.search);
    for (const { items } of resultLists) search[items] = [];
    const { firstMissing } = this;
    for (let index = 0; index < firstMissing; index++) {
      const page = this.pages.get(index)!.search!;
      // Cases that were found beside wines take their place.
      const shown = page.cases?.length ? 'cases' : page.shownList;
      if (shown) (search[shown] as ResultItem[]).push(...page[shown]!);
    }
    return Object.assign(new SearchPageResult(first), { search });
  }
}
