import { useCallback, useMemo } from 'react';
import type { SearchBloc } from '../../blocs/search_bloc';
import type { ResultsPageProps } from './open_results';
import type { ResultContext } from './result_card';

/**
 * Returns the props that all cards of a results page share. Returns the same object until one of these props changes,
 * so that the cards don't render again without need.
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
