import { pageRoute } from '../shared/navigation/page_route';

export const searchRoutes = {
  /** The content of the search tab, loaded when the tab is first opened. */
  content: pageRoute(
    'search_content',
    async () => (await import('../widgets/search/search_content')).SearchContent,
  ),
  results: pageRoute(
    'search_results',
    async () => (await import('../pages/search_results_page')).SearchResultsPage,
  ),
  filters: pageRoute(
    'search_filters',
    async () => (await import('../pages/search_filters_page')).SearchFiltersPage,
  ),
  filterValues: pageRoute(
    'search_filter_values',
    async () => (await import('../pages/search_filter_values_page')).SearchFilterValuesPage,
  ),
};
