import { Filter } from '../../model/search/filter';
import { SearchType } from '../../model/search/search_type';
import { SortOrder } from '../../model/search/sort_order';
import type { TabArguments } from '../events/bloc_bottom_navigation_event';

const sortNames: Readonly<Partial<Record<SearchType, string>>> = {
  [SearchType.Wine]: 'sortWines',
  [SearchType.Other]: 'sortWines',
  [SearchType.Case]: 'sortCases',
  [SearchType.Maker]: 'sortMakers',
};

const textOf = (value: unknown) => (typeof value === 'string' ? value : undefined);

/**
 * Returns the search that a link describes. Links are untrusted, so their texts are used only as search text, filters
 * and sort order.
 */
export function searchOfArguments(tabArguments: TabArguments) {
  const searchType = searchTypeOf(tabArguments);
  const sortName = sortNames[searchType];
  const sortValue = sortName && textOf(tabArguments[sortName]);
  return {
    text: textOf(tabArguments.searchTerm) ?? textOf(tabArguments.searchText) ?? '',
    searchType,
    filters: filtersOf(tabArguments, searchType),
    sortOrder: sortName && sortValue !== undefined ? SortOrder.of(sortName, sortValue) : undefined,
  };
}

/** Returns the decoded path: "search/wines?sortWines=price" becomes `['search', 'wines']`. Empty if malformed. */
function segmentsOf({ fullPath }: TabArguments): string[] {
  const [path = ''] = (textOf(fullPath) ?? '').split(/[?#]/);
  try {
    return path.split('/').filter(Boolean).map(decodeURIComponent);
  } catch {
    return [];
  }
}

function searchTypeOf(tabArguments: TabArguments): SearchType {
  const name =
    textOf(tabArguments.searchType) ?? textOf(tabArguments.view) ?? segmentsOf(tabArguments)[1];
  const kind = name?.toLowerCase() === 'winemakers' ? 'maker' : name?.replace(/s$/, '');
  const wanted = `searchtype.${kind?.toLowerCase()}`;
  return Object.values(SearchType).find((type) => type.toLowerCase() === wanted) ?? SearchType.Wine;
}

function filtersOf(tabArguments: TabArguments, searchType: SearchType): Filter[] {
  const searchFilters = textOf(tabArguments.searchFilters);
  const [, , , lastSegment] = segmentsOf(tabArguments);
  const wineType = lastSegment ? capital(lastSegment) : textOf(tabArguments.wineTypeFilter);
  if (searchFilters !== undefined) {
    const name = searchType === SearchType.Case ? 'filterCaseColour' : 'filterWineStyle';
    return [Filter.choosing(name, wineType ?? searchFilters)];
  }
  if (wineType !== undefined) return [Filter.choosing('filterWineType', wineType)];
  return Object.entries(tabArguments).flatMap(([name, value]) =>
    typeof value === 'string' ? Filter.choosing(name, value) : [],
  );
}

const capital = (text: string) => text.charAt(0).toUpperCase() + text.slice(1);
