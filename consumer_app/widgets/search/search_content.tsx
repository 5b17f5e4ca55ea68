import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  RecentSearchEventAdd,
  RecentSearchEventGet,
} from '../../blocs/events/bloc_recent_search_event';
import {
  SearchEventAutocomplete,
  SearchEventCancel,
  SearchEventFetchTopMessage,
} from '../../blocs/events/bloc_search_event';
import { recentSearchBlocProvider } from '../../blocs/recent_search_bloc';
import { canSuggestFor } from '../../blocs/search/suggestions_loader';
import { searchBlocProvider } from '../../blocs/search_bloc';
import { SearchMethod } from '../../model/search/search_method';
import { useBlocEffect, useBlocState } from '../../shared/bloc_hooks';
import { useProvider } from '../../shared/provider_container';
import { useNavigator } from '../navigation/page_context';
import { ErrorText } from '../ui_library/messages/error_text';
import { inertProps } from '../ui_library/inert_props';
import { BrowseContent } from './browse_content';
import { openResults } from './open_results';
import { RecentSearches } from './recent_searches';
import { SearchBar } from './search_bar';
import { SearchSuggestions } from './search_suggestions';
import { useSearchInput } from './use_search_input';

/** The first page of the search tab. */
export function SearchContent() {
  const bloc = useProvider(searchBlocProvider);
  const recentSearchBloc = useProvider(recentSearchBlocProvider);
  const navigator = useNavigator();
  const input = useSearchInput();
  const { isFocusing } = input;
  const { state } = useBlocState(bloc);

  useEffect(() => recentSearchBloc.emitEvent(new RecentSearchEventGet()), [recentSearchBloc]);
  useEffect(() => bloc.emitEvent(new SearchEventFetchTopMessage()), [bloc]);
  useBlocEffect(
    bloc,
    () => {
      if (!bloc.takeResultsPage()) return;
      void openResults(navigator, { searchMethod: SearchMethod.AppRoute });
    },
    { replay: true },
  );

  useBlocEffect(
    bloc,
    ({ shouldPop }) => {
      if (!shouldPop) return;
      input.blur();
      input.fill('');
    },
    { replay: false },
  );

  const suggest = (text: string) => bloc.emitEvent(new SearchEventAutocomplete(text));
  const search = (text: string) => {
    bloc.emitEvent(new SearchEventCancel());
    void openResults(navigator, {
      searchMethod: SearchMethod.SearchBar,
      search: { searchText: text },
    });
  };
  const applySuggestion = (text: string) => {
    if (text === '') return;
    recentSearchBloc.emitEvent(new RecentSearchEventAdd(text));
    input.fill(text);
    input.field.current?.focus();
    suggest(text);
  };

  const renderLists = () => {
    if (state?.hasNetworkFailure) return <ErrorText onTap={() => suggest(input.query)} />;
    const canSuggest = canSuggestFor(input.query) && state && !state.searchCleared;
    if (!canSuggest) return <RecentSearches onItemSelected={applySuggestion} />;
    const suggestions = state.searchSuggestions ?? [];
    return suggestions.length > 0 && <SearchSuggestions suggestions={suggestions} input={input} />;
  };
  return (
    <View style={styles.page}>
      <SearchBar
        input={input}
        onTextChanged={suggest}
        onSubmitted={search}
        onCleared={() => bloc.emitEvent(new SearchEventCancel())}
      />
      <View style={styles.page}>
        <View {...inertProps(isFocusing)} style={StyleSheet.absoluteFill}>
          <BrowseContent />
        </View>
        {isFocusing && (
          <View {...input.focusHandlers} style={styles.lists}>
            {renderLists()}
          </View>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  lists: { ...StyleSheet.absoluteFill, backgroundColor: 'white' },
});
