import { useCallback, useMemo } from 'react';
import type { SearchBloc } from '../../blocs/search_bloc';
import type { ResultsPageProps } from './open_results';
import type { ResultContext } from './result_card';

/**
 * Returns what all cards of a results page have in common. The object only changes if the cards have to be rendered
 * again.
 */
export function useResultContext(
  bloc: SearchBloc,
  { categoryTitle, searchMethod }: ResultsPageProps,
  onReturn: () => void,
): ResultContext {
  const { filters = [], searchType, sortOrder } = bloc;
  const isRecommended =
    sortOrder?.value === 'recommendation' ||
    filters.some(({ filterName }) => filterName === 'filterRecommended');
  const properties = useCallback(
    () => ({
      category: categoryTitle,
      method: searchMethod,
      sort_order: bloc.sortOrder?.friendlyName,
      ...bloc.selectedFilterProperties,
    }),
    [bloc, categoryTitle, searchMethod],
  );
  return useMemo(
    () => ({ searchType, isRecommended, properties, onReturn }),
    [isRecommended, onReturn, properties, searchType],
  );
}
