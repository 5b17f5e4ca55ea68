import { FlashList } from '@shopify/flash-list';
import { useCallback, useEffect, useMemo } from 'react';
import type { ComponentProps, ReactElement } from 'react';
import { View, useWindowDimensions } from 'react-native';
import { SearchEventRequestIndex } from '../../blocs/events/bloc_search_event';
import type { SearchBloc } from '../../blocs/search_bloc';
import type { ResultItem } from '../../model/search/search_result';
import { brandBlue } from '../../shared/app_colors';
import { FetchingIndicator } from '../ui_library/progress/fetching_indicator';
import { ListCell } from '../ui_library/page/list_cell';
import { ResultCard } from './result_card';
import type { ResultContext } from './result_card';

type Row = ResultItem | 'more';

/** All that was found, as far as the customer scrolls. The bloc fetches what the rows call for. */
export function SearchResults({
  bloc,
  results,
  context,
  header,
  onScroll,
}: {
  bloc: SearchBloc;
  results: readonly ResultItem[];
  context: ResultContext;
  header: ReactElement;
  onScroll: ComponentProps<typeof FlashList>['onScroll'];
}) {
  const { height } = useWindowDimensions();
  const { hasMore } = bloc.pages;
  const rows = useMemo<Row[]>(
    () => (hasMore ? [...results, 'more'] : [...results]),
    [hasMore, results],
  );
  const renderItem = useCallback(
    ({ item, index }: { item: Row; index: number }) => (
      <ResultRow bloc={bloc} item={item} index={index} results={results} context={context} />
    ),
    [bloc, context, results],
  );
  return (
    <FlashList
      data={rows}
      renderItem={renderItem}
      CellRendererComponent={ListCell}
      getItemType={(item) => (item === 'more' ? 'more' : 'result')}
      keyExtractor={(item, index) => (item === 'more' ? item : `${index} ${item.urlString}`)}
      drawDistance={height / 2}
      onScroll={onScroll}
      ListHeaderComponent={header}
      keyboardShouldPersistTaps="handled"
    />
  );
}

function ResultRow({
  bloc,
  item,
  index,
  results,
  context,
}: {
  bloc: SearchBloc;
  item: Row;
  index: number;
  results: readonly ResultItem[];
  context: ResultContext;
}) {
  const isEnd = item === 'more';
  // The end asks again after each page, which may have brought nothing.
  const awaited = isEnd ? results : undefined;
  useEffect(() => bloc.emitEvent(new SearchEventRequestIndex(index)), [awaited, bloc, index]);
  if (!isEnd) return <ResultCard item={item} context={context} />;
  return (
    <View style={{ padding: 16 }}>
      <FetchingIndicator color={brandBlue} strokeWidth={4} />
    </View>
  );
}
