import { Keyboard, ScrollView, StyleSheet, View } from 'react-native';
import { RecentSearchEventAdd } from '../../blocs/events/bloc_recent_search_event';
import { recentSearchBlocProvider } from '../../blocs/recent_search_bloc';
import type { AutocompleteResult } from '../../model/search/autocomplete_response';
import { useHorizontalPagePadding } from '../../shared/use_horizontal_page_padding';
import { useProvider } from '../../shared/provider_container';
import { Separator } from '../ui_library/rows/separator';
import { openSuggestion } from './open_suggestion';
import { SuggestionResult } from './suggestion_result';
import type { SearchInput } from './use_search_input';

/** Suggestions for the text that the customer has typed so far. */
export function SearchSuggestions({
  suggestions,
  input,
}: {
  suggestions: readonly AutocompleteResult[];
  input: SearchInput;
}) {
  const paddingHorizontal = useHorizontalPagePadding();
  const recentSearchBloc = useProvider(recentSearchBlocProvider);

  const open = async (suggestion: AutocompleteResult) => {
    Keyboard.dismiss();
    const pageClosed = openSuggestion(suggestion);
    recentSearchBloc.emitEvent(new RecentSearchEventAdd(suggestion.name ?? ''));
    await pageClosed;
    input.field.current?.focus();
  };
  return (
    <View style={styles.panel}>
      <ScrollView
        keyboardShouldPersistTaps="handled"
        automaticallyAdjustKeyboardInsets
        contentContainerStyle={{ paddingHorizontal, paddingVertical: 16 }}
      >
        {suggestions.map((suggestion, index) => (
          <View key={`${suggestion.itemType} ${suggestion.urlString}`}>
            {index > 0 && <Separator spacingMultiplier={2} />}
            <SuggestionResult
              title={suggestion.name}
              url={suggestion.urlString ?? ''}
              itemType={suggestion.itemType}
              onTap={() => void open(suggestion)}
            />
          </View>
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({ panel: { flex: 1, backgroundColor: 'white' } });
