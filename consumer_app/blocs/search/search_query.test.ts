import { Filter, FilterValue } from '../../model/search/filter';
import { SearchPageResult } from '../../model/search/search_page_result';
import { SearchType } from '../../model/search/search_type';
import { SortOrder } from '../../model/search/sort_order';
import { searchParameters } from '../../services/search/search_parameters';
import type { Search } from '../../services/search/search_parameters';
import { queryText } from '../../shared/url';
import { scriptedBackEnd } from '../../testing/back_end';
import type { TabArguments } from '../events/bloc_bottom_navigation_event';
import { searchOfArguments } from './search_arguments';
import { selectedFilterProperties } from './selected_filter_properties';

beforeEach(() => scriptedBackEnd({}));

const { Wine, Case, Maker, Group, Other, Any } = SearchType;
const value = (text: string, count?: number) => new FilterValue({ value: text, count });

const countries = new Filter({ filterName: 'filterCountry', friendlyName: 'Country' });
countries.selectedValues = [value('New+Zealand', 12), value('Chile', 8)];
const vegan = new Filter({
  filterName: 'filterVegan',
  friendlyName: 'Vegan',
  selectable: true,
  filterValues: [value('true', 30)],
});
const dessert = Filter.choosing('filterWineType', 'Dessert & Fortified');
const byPrice = SortOrder.of('sortCases', 'price');

test.each<[string, Search, string]>([
  ['all wines', { searchType: Wine }, 'searchText&view=Wines&allWines=true'],
  ['wines with an empty text', { searchType: Wine, searchText: '' }, 'searchText&view=Wines'],
  ['all cases', { searchType: Case }, 'searchText&view=Cases&sortCases=priority'],
  ['sorted cases', { searchType: Case, sortOrder: byPrice }, 'sortCases=price&view=Cases'],
  [
    'cases with an empty sort order',
    { searchType: Case, sortOrder: new SortOrder() },
    'sortCases=priority',
  ],
  ['filtered cases', { searchType: Case, filters: [countries] }, 'view=Cases&allCases=true'],
  [
    'filtered winemakers',
    { searchType: Maker, filters: [vegan] },
    'view=Winemakers&allMakers=true',
  ],
  [
    'groups matching a text',
    { searchType: Group, searchText: 'bath' },
    'searchText=bath&view=Groups',
  ],
  ['other products', { searchType: Other }, 'view=Other+Products'],
  ['all kinds of products', { searchType: Any, searchText: 'né' }, 'searchText=n%C3%A9'],
  [
    'a filter with several values',
    { filters: [countries] },
    'filterCountry=New+Zealand&filterCountry=Chile&',
  ],
  ['an on/off filter', { filters: [vegan] }, 'filterVegan=true&'],
  [
    'a filter without a selected value',
    { filters: [new Filter({ filterName: 'x' })] },
    'pageNum=0',
  ],
  [
    'a value with special characters',
    { filters: [dessert] },
    'filterWineType=Dessert%2B%2526%2BFortified&',
  ],
])('builds the query for %s', (_, search, part) => {
  expect(queryText(searchParameters(search))).toContain(part);
});

test.each<[string, TabArguments, string]>([
  ['a wine style', { filterWineStyle: 'Fruity Red' }, 'filterWineStyle=Fruity+Red&…&view=Wines'],
  [
    'a path with a colour',
    { fullPath: 'search/wines/type/red?page=2', page: '2' },
    'filterWineType=Red&…&view=Wines',
  ],
  ['cases of a colour', { view: 'cases', searchFilters: 'Red' }, 'filterCaseColour=Red&…&allCases'],
  [
    'a search term',
    { searchTerm: 'rioja', searchType: 'Winemakers' },
    '…&searchText=rioja&view=Wine',
  ],
  [
    'a sort order',
    { searchType: 'makers', sortMakers: 'name' },
    'sortMakers=name&…&view=Winemakers',
  ],
  ['an unknown kind of product', { view: 'unknown' }, 'view=Wines'],
  ['a malformed path', { fullPath: 'search/%E0%A4%A' }, 'view=Wines'],
  [
    'a page number and size, which it ignores',
    { pageNum: '2', pageSize: '500', searchText: 'rioja', view: 'wines' },
    'pageNum=3&pageSize=10&searchText=rioja&view=Wines',
  ],
])('builds the query for a link with %s', (_, tabArguments, parts) => {
  const { text, ...search } = searchOfArguments(tabArguments);
  const page = { pageIndex: 3, resultsPerPage: 10 };
  const query = queryText(searchParameters({ ...search, searchText: text }, page));
  for (const part of parts.split('…')) expect(query).toContain(part);
});

test('sorts by the order that the customer has selected, not by the one in the link', () => {
  const { filters } = searchOfArguments({ sortWines: 'price' });
  const sortOrder = SortOrder.of('sortWines', 'rating');
  expect(searchParameters({ filters, sortOrder }).sortWines).toBe('rating');
});

test('sends a sort order in the query parameter that the search results have named', () => {
  const { sorts } = SearchPageResult.fromJson({
    sorts: [{ name: 'sortWines', values: [{ value: 'price', friendlyName: 'Price' }] }],
  });
  const [sortOrder] = sorts![0]!.orders;
  expect(searchParameters({ sortOrder, searchType: Group }).sortWines).toBe('price');
});

test('describes the selected filters for analytics', () => {
  const result = SearchPageResult.fromJson({ search: { cases: [{}], totalCases: 4 } });
  expect(selectedFilterProperties([countries, vegan, dessert], result, Case)).toEqual({
    Country: 'New Zealand (12), Chile (8)',
    Vegan: 'true (30)',
    filter_names: 'Country, Vegan',
    result_count: '4',
    num_filters: '3',
    num_filter_values: '4',
    multiple_filter_values_selected: 'true',
    search_type: 'SearchType.Case',
  });
  expect(selectedFilterProperties([], result, Case)).toBeUndefined();
});

test.each([
  ['A+B%2FC%7C%27D%27  E', undefined, "A B/C'D' E"],
  ['&eacute;t&eacute;', undefined, 'été'],
  ['Rose', 'Rosé', 'Rosé'],
])('formats the filter value %s (display name: %s) as %s', (raw, friendlyName, shown) => {
  expect(new FilterValue({ value: raw, friendlyName }).formattedValue).toBe(shown);
});
