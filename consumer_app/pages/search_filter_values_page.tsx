import { useReducer } from 'react';
import { StyleSheet } from 'react-native';
import { searchBlocProvider } from '../blocs/search_bloc';
import type { ChosenFilters } from '../model/search/chosen_filters';
import type { Filter, FilterValue } from '../model/search/filter';
import { HeapService } from '../services/heap_service';
import { brandBlue } from '../shared/app_colors';
import { useBlocEffect } from '../shared/bloc_hooks';
import type { Closable } from '../shared/navigation/page_route';
import { useProvider } from '../shared/provider_container';
import { searchTexts } from '../strings/uk/search_texts';
import { AppIcon } from '../widgets/icons/app_icon';
import { usePageAnalytics } from '../widgets/navigation/page_analytics';
import { FilterRow } from '../widgets/search/filter_row';
import { PressableSurface } from '../widgets/ui_library/buttons/pressable_surface';
import { ScrollPage } from '../widgets/ui_library/page/scroll_page';
import { AppText } from '../widgets/ui_library/text/app_text';

/** Lets the customer select any number of values of one filter. The selection is applied when they go back. */
export function SearchFilterValuesPage({
  filter,
  chosenFilters,
  close,
}: { filter: Filter; chosenFilters: ChosenFilters } & Closable) {
  usePageAnalytics({
    pageName: 'search_filter_values',
    viewEvent: 'view_search_filter_values_page',
    pageUrl: filter.friendlyName,
  });
  const bloc = useProvider(searchBlocProvider);
  const [, refresh] = useReducer((count: number) => count + 1, 0);
  useBlocEffect(bloc, ({ shouldPop }) => shouldPop && close(), { replay: false });

  const toggle = (value: FilterValue) => {
    const isChosen = chosenFilters.toggle(filter, value);
    HeapService.instance().track('change_search_filter_value', {
      properties: () => ({
        filter_value: value.formattedValue,
        selected: String(isChosen),
        is_multi_filter: 'true',
      }),
    });
    refresh();
  };
  return (
    <ScrollPage title={filter.friendlyName ?? ''}>
      <FilterRow>
        <PressableSurface
          role="button"
          onPress={() => {
            chosenFilters.remove(filter);
            refresh();
          }}
          style={styles.row}
        >
          <AppText>{searchTexts.all}</AppText>
        </PressableSurface>
      </FilterRow>
      {filter.filterValues?.map((value) => {
        const isChosen = chosenFilters.isChosen(filter, value);
        return (
          <FilterRow key={value.value}>
            <PressableSurface
              role="checkbox"
              aria-checked={isChosen}
              onPress={() => toggle(value)}
              style={styles.row}
            >
              <AppText style={[styles.name, { color: isChosen ? brandBlue : 'black' }]}>
                {value.formattedValue}
              </AppText>
              {isChosen ? (
                <AppIcon name="tick" size={22} color={brandBlue} />
              ) : (
                <AppText>{`(${value.count ?? 0})`}</AppText>
              )}
            </PressableSurface>
          </FilterRow>
        );
      })}
    </ScrollPage>
  );
}

const styles = StyleSheet.create({
  row: { flex: 1, minHeight: 56, flexDirection: 'row', alignItems: 'center', gap: 16 },
  name: { flex: 1, paddingVertical: 8 },
});
