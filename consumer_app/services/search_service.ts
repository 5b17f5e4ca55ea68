import type { Caller } from '../blocs/bloc_event_state_base';
import { Product } from '../model/product/product';
import { AutocompleteResponse } from '../model/search/autocomplete_response';
import type { AutocompleteResult } from '../model/search/autocomplete_response';
import type { Filter } from '../model/search/filter';
import { SearchPageResult } from '../model/search/search_page_result';
import { SearchType } from '../model/search/search_type';
import { object, optional, record } from '../shared/json_model';
import { path } from '../shared/url';
import { customerPreferences } from './auth/customer_preferences';
import { callBackEnd } from './http/back_end_call';
import { reportIf } from './http/result';
import { RecentTexts } from './recent_texts';
import { searchParameters } from './search/search_parameters';
import type { Search } from './search/search_parameters';

export const resultsPerPage = 10;

/** Sends searches to the back end, and stores the customer's recent ones. */
export class SearchService {
  private static readonly shared = new SearchService();
  readonly recentSearches = new RecentTexts(customerPreferences.recentSearches, 20);

  static instance(): SearchService {
    return this.shared;
  }

  /**
   * Loads one page of search results. Reports a failure only while `isWanted` returns true, which means that the
   * customer still waits for the results.
   */
  fetchPage(
    search: Search,
    pageIndex: number,
    caller: Caller,
    isWanted: () => boolean,
  ): Promise<SearchPageResult | undefined> {
    return callBackEnd(caller, 'post', path`pagedSearch`, {
      query: searchParameters(search, { pageIndex, resultsPerPage }),
      onFailure: reportIf(isWanted),
      read: (data) => {
        const page = SearchPageResult.fromJson(data);
        if (!page.search?.isComplete) throw new Error('The results are not complete');
        return page;
      },
    });
  }

  fetchSuggestions(
    query: string,
    caller: Caller,
    isWanted: () => boolean,
  ): Promise<AutocompleteResult[] | undefined> {
    return callBackEnd(caller, 'get', path`autocomplete`, {
      query: { query },
      onFailure: reportIf(isWanted),
      read: (data) => {
        const { results } = AutocompleteResponse.fromJson(data);
        if (!results) throw new Error('There are no results');
        return results;
      },
    });
  }

  /** Returns the wine in the search results that suits the customer best. `product` is `undefined` if there is none. */
  fetchTopRecommendation(
    { searchText, filters }: { searchText?: string; filters?: readonly Filter[] },
    caller: Caller,
    isWanted: () => boolean,
  ): Promise<{ product: Product | undefined } | undefined> {
    const query = searchParameters({ searchText, filters, searchType: SearchType.Wine });
    return callBackEnd(caller, 'get', path`topRecommendation`, {
      query,
      onFailure: reportIf(isWanted),
      codes: { 404: () => ({ product: undefined }) },
      read: (data) => ({
        product: optional(
          record(() => Product),
          object(data).product,
        ),
      }),
    });
  }
}
