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
  // The results to list. If there are none, `header` says so, or shows the error. The list itself must then neither
  // load more nor show an error.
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
      nothing={null}
      keyboardShouldPersistTaps="handled"
    />
  );
}

const keyOf = ({ urlString }: ResultItem, index: number) => `${index} ${urlString}`;
