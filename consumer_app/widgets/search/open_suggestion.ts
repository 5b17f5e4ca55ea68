import { linkedRoutes } from '../../routes/linked_routes';
import { productRoutes } from '../../routes/product_routes';
import type { AutocompleteResult } from '../../model/search/autocomplete_response';
import { rootNavigator } from '../../shared/navigation/page_navigator';

const eventPath = 'search_suggestion_result';

/**
 * Opens the page of a suggested wine, case, group or winemaker on top of the tabs. The promise resolves after the
 * customer has come back.
 */
export function openSuggestion({
  itemType,
  urlString = '',
}: Pick<AutocompleteResult, 'itemType' | 'urlString'>): Promise<unknown> {
  switch (itemType) {
    case 'case':
      return rootNavigator.push(productRoutes.productCase, { caseUrl: urlString, eventPath });
    case 'group':
      return rootNavigator.push(linkedRoutes.group, { urlString });
    case 'winemaker':
      return rootNavigator.push(linkedRoutes.winemaker, { winemakerUrl: urlString });
    default:
      return rootNavigator.push(productRoutes.product, { productUrl: urlString, eventPath });
  }
}
