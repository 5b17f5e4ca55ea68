import { useCallback, useMemo } from 'react';
import type { SearchBloc } from '../../blocs/search_bloc';
import type { ResultsPageProps } from './open_results';
import type { ResultContext } from './result_card';

/**
 * Returns the values that all cards of a results page share. The object only changes if all cards have to render again.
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
