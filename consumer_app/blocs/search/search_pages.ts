import { SearchPageResult } from '../../model/search/search_page_result';
import { SearchResult, resultLists } from '../../model/search/search_result';
import type { ResultItem } from '../../model/search/search_result';
import { resultsPerPage } from '../../services/search_service';
import { PagedList } from '../pieces/paged_list';
import type { Page } from '../pieces/paged_list';

/** The pages of one search, which views see as one. */
export class SearchPages {
  readonly list = new PagedList<SearchPageResult>(0);
  private shown: { pages: readonly SearchPageResult[]; merged: SearchPageResult } | undefined;

  /** All that has been found so far, as one page. */
  get merged(): SearchPageResult | undefined {
    const pages = this.list.items;
    if (pages && pages !== this.shown?.pages) this.shown = { pages, merged: merge(pages) };
    return this.shown?.merged;
  }

  /** The ways to narrow the results down stay until the first page brings its own. */
  startAnew(): void {
    this.merged?.search?.clearResults();
    this.list.startOver({ keepsItems: false });
  }

  forget(): void {
    this.list.startOver({ keepsItems: false });
    this.shown = undefined;
  }

  /** Pages can be shorter than usual, so it is the total of the first one that says how many there are. */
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
    // Cases that were found beside wines take their place.
    const shown = found?.cases?.length ? 'cases' : found?.shownList;
    if (found && shown) (search[shown] as ResultItem[]).push(...found[shown]!);
  }
  return Object.assign(new SearchPageResult(first), { search });
}
