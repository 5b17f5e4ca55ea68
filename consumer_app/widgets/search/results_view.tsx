import { useState } from 'react';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { SearchBloc } from '../../blocs/search_bloc';
import type { SearchState } from '../../blocs/states/bloc_search_state';
import { ErrorText } from '../ui_library/messages/error_text';
import { FloatingHeader, HeaderMotion } from '../ui_library/page/floating_header';
import { NoResultsScreen } from './no_results_screen';
import type { ResultContext } from './result_card';
import { SearchResults } from './search_results';

const defaultHeaderHeight = 60;

/** The list of results, below the controls to sort and filter it. */
export function ResultsView({
  bloc,
  state,
  context,
  actions,
  promotion,
  onRetry,
}: {
  bloc: SearchBloc;
  state: SearchState;
  context: ResultContext;
  actions: ReactNode;
  promotion: ReactNode;
  onRetry: () => void;
}) {
  const [motion] = useState(() => new HeaderMotion());
  const [onScroll] = useState(() => motion.createScrollHandler());
  const [headerHeight, setHeaderHeight] = useState(defaultHeaderHeight);
  const results = state.searchPageResult?.search?.results ?? [];
  const hasFailed = state.hasNetworkFailure && results.length === 0;
  return (
    <View style={styles.area}>
      <FloatingHeader motion={motion} onHeight={setHeaderHeight}>
        {actions}
      </FloatingHeader>
      <SearchResults
        bloc={bloc}
        results={results}
        context={context}
        onScroll={onScroll}
        header={
          <View style={{ paddingTop: headerHeight }}>
            <View style={styles.promotion}>{promotion}</View>
            {state.noResults && <NoResultsScreen searchText={bloc.searchText ?? ''} />}
            {hasFailed && <ErrorText onTap={onRetry} />}
          </View>
        }
      />
    </View>
  );
}

const styles = StyleSheet.create({
  area: { flex: 1, overflow: 'hidden' },
  promotion: { paddingTop: 16, paddingBottom: 24 },
});
