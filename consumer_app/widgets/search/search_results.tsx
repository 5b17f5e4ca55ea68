import { useCallback, useMemo } from 'react';
import type { ReactElement } from 'react';
import { SearchEventFetchNext } from '../../blocs/events/bloc_search_event';
import type { SearchBloc } from '../../blocs/search_bloc';
import type { ResultItem } from '../../model/search/search_result';
import { LoadableList } from '../ui_library/page/loadable_list';
import type { LoadableListProps } from '../ui_library/page/loadable_list';
import { ResultCard } from './result_card';
import type { ResultContext } from './result_card';

/** The list of results, which loads more while the customer scrolls. */
export function SearchResults({
  bloc,
  results: items,
  context,
  header,
  onScroll,
}: {
  bloc: SearchBloc;
  results: readonly ResultItem[];
  context: ResultContext;
  header: ReactElement;
  onScroll: LoadableListProps<ResultItem>['onScroll'];
}) {
  const { hasMore, hasFailed } = bloc.pages.list;
  const isEmpty = items.length === 0;
  // If there are no results, `header` already says so, or shows the error. The list must then neither load more results
  // nor show the error again.
  const list = useMemo(
    () => ({ items, hasMore: hasMore && !isEmpty, hasFailed: hasFailed && !isEmpty }),
    [hasFailed, hasMore, isEmpty, items],
  );
  const renderItem = useCallback(
    (item: ResultItem) => <ResultCard item={item} context={context} />,
    [context],
  );
  return (
    <LoadableList
      list={list}
      onLoad={() => bloc.emitEvent(new SearchEventFetchNext())}
      renderItem={renderItem}
      keyOf={keyOf}
      version={0}
      onScroll={onScroll}
      header={header}
      emptyView={null}
      keyboardShouldPersistTaps="handled"
    />
  );
}

const keyOf = ({ urlString }: ResultItem, index: number) => `${index} ${urlString}`;
