import { SearchPageResult } from '../../model/search/search_page_result';
import { SearchResult, resultLists } from '../../model/search/search_result';
import type { ResultItem } from '../../model/search/search_result';
import { resultsPerPage } from '../../services/search_service';
import { PagedList } from '../pieces/paged_list';
import type { Page } from '../pieces/paged_list';

/** The loaded result pages of one search. Views see them merged into one page. */
export class SearchPages {
  readonly list = new PagedList<SearchPageResult>(0);
  private cached: { pages: readonly SearchPageResult[]; merged: SearchPageResult } | undefined;

  get merged(): SearchPageResult | undefined {
    const pages = this.list.items;
    if (pages && pages !== this.cached?.pages) this.cached = { pages, merged: merge(pages) };
    return this.cached?.merged;
  }

  /**
   * Removes the results when a new search starts. The filters and sort orders to choose from stay until new results
   * have loaded.
   */
  clearResults(): void {
    this.merged?.search?.clearResults();
    this.list.startOver({ keepsItems: false });
  }

  clearAll(): void {
    this.list.startOver({ keepsItems: false });
    this.cached = undefined;
  }

  /**
   * Adds the index of the next page to a page of results, unless it is the last page. Finds the last page by the total
   * number of results, since earlier pages can also have fewer results than requested.
   */
  toListPage(page: SearchPageResult, index: number): Page<SearchPageResult, number> {
    const first = index === 0 ? page : this.merged;
    const count = Math.ceil((first?.search?.totalResults ?? 0) / resultsPerPage);
    return { items: [page], next: index + 1 < count ? index + 1 : undefined };
  }
}

function merge(pages: readonly SearchPageResult[]): SearchPageResult {
  const [first] = pages;
  const search = new SearchResult(first?.search);
  for (const { items } of resultLists) search[items] = [];
  for (const { search: pageSearch } of pages) {
    // If a page of results contains cases and other products, show only the cases.
    const shownList = pageSearch?.cases?.length ? 'cases' : pageSearch?.shownList;
    if (pageSearch && shownList)
      (search[shownList] as ResultItem[]).push(...pageSearch[shownList]!);
  }
  return Object.assign(new SearchPageResult(first), { search });
}
