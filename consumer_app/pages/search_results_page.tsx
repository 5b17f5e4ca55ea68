import { StyleSheet, View } from 'react-native';
import { FreeBottleEventFetch } from '../blocs/events/bloc_free_bottle_event';
import { SearchEventAutocomplete, SearchEventFetch } from '../blocs/events/bloc_search_event';
import { FreeBottleBloc } from '../blocs/free_bottle_bloc';
import { canSuggestFor } from '../blocs/search/suggestions_loader';
import { searchBlocProvider } from '../blocs/search_bloc';
import type { SearchType } from '../model/search/search_type';
import { HeapService } from '../services/heap_service';
import { useBlocState } from '../shared/bloc_hooks';
import type { Closable } from '../shared/navigation/page_route';
import { useProvider } from '../shared/provider_container';
import { usePageAnalytics } from '../widgets/navigation/page_analytics';
import type { ResultsPageProps } from '../widgets/search/open_results';
import { RecentSearches } from '../widgets/search/recent_searches';
import { ResultCount } from '../widgets/search/result_count';
import { ResultsPromotion } from '../widgets/search/results_promotion';
import { ResultsView } from '../widgets/search/results_view';
import { SearchActions } from '../widgets/search/search_actions';
import { SearchBar } from '../widgets/search/search_bar';
import { SearchSuggestions } from '../widgets/search/search_suggestions';
import { ShimmerSearchResults } from '../widgets/search/shimmer_search_results';
import { useFiltering } from '../widgets/search/use_filtering';
import { useResultsPageSearch } from '../widgets/search/use_results_page_search';
import { usePromotedWine } from '../widgets/search/use_promoted_wine';
import { useResultContext } from '../widgets/search/use_result_context';
import { useSearchInput } from '../widgets/search/use_search_input';
import { useSorting } from '../widgets/search/use_sorting';

const trackSearch = (query: string) =>
  HeapService.instance().track('perform_search', { properties: () => ({ query }) });

/** Shows the results of a search, and a search bar for the next search. */
export function SearchResultsPage(props: ResultsPageProps & Closable) {
  const { close, search, searchMethod } = props;
  const restartTimer = usePageAnalytics({
    pageName: 'search_results',
    pageUrl: searchMethod,
    sharesTimer: true,
  });
  const bloc = useProvider(searchBlocProvider);
  const promotedWine = usePromotedWine(bloc.banners);
  const input = useSearchInput(search ? search.searchText : bloc.searchText);

  const fetch = (options: SearchEventFetch['options']) => {
    // Close the suggestions, which would otherwise cover the new results.
    input.blur();
    bloc.emitEvent(new SearchEventFetch(options));
  };
  const startSearch = () => {
    const { searchText = '', searchType, filters, sortOrder } = search ?? {};
    promotedWine.recommendFor({ searchText, searchType, filters });
    fetch({ text: searchText, searchType, filters, sortOrder });
    const samples = new FreeBottleEventFetch({ skipIfRecent: true, isSilent: true });
    FreeBottleBloc.instance().emitEvent(samples);
    HeapService.instance().track('view_search_results_page');
    trackSearch(searchText);
  };
  const hasStarted = useResultsPageSearch(bloc, search && startSearch, close);

  const { state } = useBlocState(bloc);
  const result = state?.searchPageResult;
  const searchForType = (searchType: SearchType) => {
    promotedWine.recommendFor({ searchType });
    fetch({ text: bloc.searchText, searchType });
  };
  const searchAgain = (text: string) => {
    promotedWine.recommendFor({ searchText: text, searchType: bloc.searchType });
    fetch({ text });
    trackSearch(text);
  };
  const applySuggestion = (text: string) => {
    input.fill(text);
    fetch({ text });
  };

  const sort = useSorting(bloc, result);
  const filter = useFiltering(bloc, result, restartTimer);
  const context = useResultContext(bloc, props, restartTimer);
  const { filters = [], searchType, sortOrder } = bloc;

  const renderBody = () => {
    if (!hasStarted || !state) return <ShimmerSearchResults />;
    if (state.isFetching && !state.isFetchingNext && !state.searchSuggestions) {
      // Show a skeleton while results load, but not while suggestions load: they arrive too fast to need one.
      return bloc.searchStarted && <ShimmerSearchResults />;
    }
    const hasFailed = state.hasNetworkFailure && bloc.searchStarted;
    if (result || state.noResults || hasFailed) {
      return (
        <ResultsView
          bloc={bloc}
          state={state}
          context={context}
          actions={
            searchType && (
              <SearchActions
                searchType={searchType}
                result={result}
                sortApplied={sortOrder !== undefined}
                filtersApplied={filters.length > 0}
                onSearchTypeChanged={searchForType}
                onSort={state.noResults ? undefined : sort}
                onFilter={filter}
              />
            )
          }
          promotion={
            <ResultsPromotion banner={bloc.banners.of(searchType)} wine={promotedWine.bloc} />
          }
          onRetry={() => fetch({ resetSearch: false })}
        />
      );
    }
    const suggestions = state.searchSuggestions ?? [];
    const isSuggesting = input.isFocusing && canSuggestFor(input.query) && suggestions.length > 0;
    return (
      <View {...input.focusHandlers} style={styles.page}>
        {isSuggesting ? (
          <SearchSuggestions suggestions={suggestions} input={input} />
        ) : (
          <RecentSearches onItemSelected={applySuggestion} />
        )}
      </View>
    );
  };
  return (
    <View style={styles.page}>
      <SearchBar
        input={input}
        isResultsPage
        onTextChanged={(text) => {
          if (text.trim() !== '') bloc.emitEvent(new SearchEventAutocomplete(text));
        }}
        onSubmitted={searchAgain}
        onCleared={close}
      />
      <ResultCount state={state} />
      {renderBody()}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: 'white' } });
