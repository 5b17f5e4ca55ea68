import { StyleSheet } from 'react-native';
import { RecentSearchEventAdd } from '../../blocs/events/bloc_recent_search_event';
import { SearchEventInputChanged } from '../../blocs/events/bloc_search_event';
import { recentSearchBlocProvider } from '../../blocs/recent_search_bloc';
import type { SearchBloc } from '../../blocs/search_bloc';
import { searchBlocProvider } from '../../blocs/search_bloc';
import { iconGrey } from '../../shared/app_colors';
import { useBlocEffect, useBlocState } from '../../shared/bloc_hooks';
import { useProvider } from '../../shared/provider_container';
import { useTheme } from '../../shared/theme_context';
import { searchTexts } from '../../strings/uk/search_texts';
import { AppIcon } from '../icons/app_icon';
import { CustomAppBar } from '../ui_library/page/custom_app_bar';
import { HiddenTitle } from '../ui_library/text/hidden_title';
import { SearchBarShadow } from './search_bar_shadow';
import { SearchField } from './search_field';
import { TrailingIcon } from './trailing_icon';
import type { SearchInput } from './use_search_input';

const { resultsTitle, title } = searchTexts;

/** The bar at the top of the search page and of the results page. */
export function SearchBar({
  input,
  isResultsPage = false,
  onTextChanged,
  onSubmitted,
  onCleared,
}: {
  input: SearchInput;
  isResultsPage?: boolean;
  /** Called when the customer pauses typing, or clears the text. */
  onTextChanged: (text: string) => void;
  onSubmitted: (text: string) => void;
  onCleared: () => void;
}) {
  const theme = useTheme();
  const bloc = useProvider(searchBlocProvider);
  const recentSearchBloc = useProvider(recentSearchBlocProvider);
  useBlocEffect(bloc, ({ focusSearchBar }) => focusSearchBar && input.field.current?.focus(), {
    replay: !isResultsPage,
  });

  const handleChange = () => {
    bloc.emitEvent(new SearchEventInputChanged());
    input.debounce(onTextChanged);
  };
  const handleSubmit = (text: string) => {
    input.blur();
    recentSearchBloc.emitEvent(new RecentSearchEventAdd(text));
    onSubmitted(text);
  };
  const clear = () => {
    input.blur();
    onCleared();
    input.fill('');
    onTextChanged('');
  };

  return (
    <CustomAppBar
      page="search"
      height={88}
      elevated={false}
      hideBackButton
      backgroundColour={theme.colors.surface}
    >
      <HiddenTitle>{isResultsPage ? resultsTitle : title}</HiddenTitle>
      <SearchBarShadow raised={input.isFocusing} {...input.focusHandlers}>
        <LeadingIcon searchBloc={bloc} isFocusing={input.isFocusing} />
        <SearchField input={input} onChanged={handleChange} onSubmitted={handleSubmit} />
        <TrailingIcon
          searchBloc={bloc}
          showClear={input.isFocusing}
          onClear={clear}
          isResultsPage={isResultsPage}
        />
      </SearchBarShadow>
    </CustomAppBar>
  );
}

/**
 * The search icon at the start of the bar. Hidden while the customer types, and once a search has begun, unless that
 * search fails.
 */
function LeadingIcon({ searchBloc, isFocusing }: { searchBloc: SearchBloc; isFocusing: boolean }) {
  const { state } = useBlocState(searchBloc);
  const isSearching = state?.searchPageResult ?? (state?.noResults || state?.isFetching);
  if (isFocusing || isSearching) return null;
  return <AppIcon name="searchOff" size={22} color={iconGrey} style={styles.icon} />;
}

const styles = StyleSheet.create({ icon: { marginLeft: 8 } });
