import type { Filter } from '../../model/search/filter';
import { SearchType } from '../../model/search/search_type';
import type { SortOrder } from '../../model/search/sort_order';
import type { Query } from '../../shared/url';
import { FormatService } from '../format_service';

export interface Search {
  readonly filters?: readonly Filter[] | undefined;
  readonly searchText?: string | undefined;
  readonly searchType?: SearchType | undefined;
  readonly sortOrder?: SortOrder | undefined;
}

interface Page {
  readonly pageIndex?: number;
  readonly resultsPerPage?: number;
}

/** Returns the query for one page of a search. */
export function searchParameters(
  search: Search,
  { pageIndex = 0, resultsPerPage = 1 }: Page = {},
): Query {
  const { filters = [], searchText = '', sortOrder } = search;
  return {
    ...Object.fromEntries(filters.map((filter) => [filter.filterName, filterParameter(filter)])),
    // A link can add filters with any name. The parameters below come later, so that no filter can override them.
    pageNum: String(pageIndex),
    pageSize: String(resultsPerPage),
    searchText,
    ...(sortOrder?.sortName !== undefined &&
      sortOrder.value !== undefined && { [sortOrder.sortName]: sortOrder.value }),
    ...typeParameters(search),
  };
}

function filterParameter(filter: Filter): string | string[] {
  const format = (value = '') => FormatService.instance().formatFilter(filter, value);
  return filter.selectable
    ? format(filter.filterValues?.[0]?.value)
    : filter.selectedValues.map(({ value }) => format(value));
}

function typeParameters({ filters, searchText, searchType, sortOrder }: Search): Query {
  const hasOrder = sortOrder?.value !== undefined;
  const hasFilters = filters !== undefined && filters.length > 0;
  switch (searchType) {
    case SearchType.Wine:
      return {
        view: 'Wines',
        ...(searchText === undefined && !sortOrder && { allWines: 'true' }),
      };
    case SearchType.Case:
      return {
        view: 'Cases',
        ...(!hasOrder && (hasFilters ? { allCases: 'true' } : { sortCases: 'priority' })),
      };
    case SearchType.Maker:
      return {
        view: 'Winemakers',
        ...(!hasOrder && (hasFilters ? { allMakers: 'true' } : { sortMakers: 'priority' })),
      };
    case SearchType.Group:
      return { view: 'Groups' };
    case SearchType.Other:
      return { view: 'Other Products' };
    default:
      return {};
  }
}
