import { SearchPageResult } from '../../model/search/search_page_result';
import { SearchResult, resultLists } from '../../model/search/search_result';
import type { ResultItem } from '../../model/search/search_result';
import { resultsPerPage } from '../../services/search_service';
import { PagedList } from '../pieces/paged_list';
import type { Page } from '../pieces/paged_list';

/** The loaded result pages of one search. Views see them merged into one page. */
export class SearchPages {
  readonly list = new PagedList<SearchPageResult>(0);
  private shown: { pages: readonly SearchPageResult[]; merged: SearchPageResult } | undefined;

  get merged(): SearchPageResult | undefined {
    const pages = this.list.items;
    if (pages && pages !== this.shown?.pages) this.shown = { pages, merged: merge(pages) };
    return this.shown?.merged;
  }

  /** Clears the results for a new search. Keeps the filters and sort orders until its first page has loaded. */
  clearResults(): void {
    this.merged?.search?.clearResults();
    this.list.startOver({ keepsItems: false });
  }

  forget(): void {
    this.list.startOver({ keepsItems: false });
    this.shown = undefined;
  }

  /**
   * Adds the index of the next page to a page of results, unless it is the last page. Derives the number of pages from
   * the total number of results, since a page can have fewer results than requested.
   */
  pageOf(page: SearchPageResult, index: number): Page<SearchPageResult, number> {
    const first = index === 0 ? page : this.merged;
    const count = Math.ceil((first?.search?.totalResults ?? 0) / resultsPerPage);
    return { items: [page], next: index + 1 < count ? index + 1 : undefined };
  }
}

function merge(pages: readonly SearchPageResult[]): SearchPageResult {
  const [first] = pages;
  const search = new SearchResult(first?.search);
  for (const { items } of resultLists) search[items] = [];
  for (const { search: found } of pages) {
    // If a page of results contains cases and other products, show only the cases.
    const shown = found?.cases?.length ? 'cases' : found?.shownList;
    if (found && shown) (search[shown] as ResultItem[]).push(...found[shown]!);
  }
  return Object.assign(new SearchPageResult(first), { search });
}
