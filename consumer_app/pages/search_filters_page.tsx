import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SearchEventFilter } from '../blocs/events/bloc_search_event';
import { searchBlocProvider } from '../blocs/search_bloc';
import { ChosenFilters } from '../model/search/chosen_filters';
import type { Filter, FilterValue } from '../model/search/filter';
import { searchRoutes } from '../routes/search_routes';
import { HeapService } from '../services/heap_service';
import { brandBlue } from '../shared/app_colors';
import { useBlocEffect, useBlocState } from '../shared/bloc_hooks';
import type { Closable } from '../shared/navigation/page_route';
import { useProvider } from '../shared/provider_container';
import { searchTexts as texts } from '../strings/uk/search_texts';
import { useNavigator } from '../widgets/navigation/page_context';
import { usePageAnalytics } from '../widgets/navigation/page_analytics';
import { FilterButtons } from '../widgets/search/filter_buttons';
import { FilterGroup } from '../widgets/search/filter_group';
import { MultiFilter } from '../widgets/search/multi_filter';
import { CustomShimmer } from '../widgets/shimmer/custom_shimmer';
import { ShimmerContainer } from '../widgets/shimmer/shimmer_shapes';
import { ScrollPage } from '../widgets/ui_library/page/scroll_page';
import { FetchingIndicator } from '../widgets/ui_library/progress/fetching_indicator';
import { AppText } from '../widgets/ui_library/text/app_text';

/** Lists the filters of the search. Each change reloads the results, and shows how many there are. */
export function SearchFiltersPage({ close }: Closable) {
  usePageAnalytics({ pageName: 'search_filters', viewEvent: 'view_search_filters_page' });
  const bloc = useProvider(searchBlocProvider);
  const navigator = useNavigator();
  const { state } = useBlocState(bloc);
  const [chosenFilters] = useState(() => new ChosenFilters(bloc.filters));
  useBlocEffect(bloc, ({ shouldPop }) => shouldPop && close(), { replay: false });

  const apply = () => bloc.emitEvent(new SearchEventFilter(chosenFilters.all));
  const showValues = async (filter: Filter) => {
    const { version } = chosenFilters;
    await navigator.push(searchRoutes.filterValues, { filter, chosenFilters });
    if (chosenFilters.version !== version) apply();
  };
  const switchFilter = (filter: Filter, value: FilterValue, isChecked: boolean) => {
    HeapService.instance().track('change_search_filter_value', {
      properties: () => ({
        filter_value: value.formattedValue,
        selected: String(isChecked),
        is_checkbox_filter: 'true',
      }),
    });
    if (isChecked) chosenFilters.choose(filter);
    else chosenFilters.remove(filter);
    apply();
  };

  const result = state?.searchPageResult;
  return (
    <ScrollPage
      title={texts.filters}
      footer={
        <FilterButtons
          bloc={bloc}
          onClear={() => {
            chosenFilters.clear();
            apply();
          }}
          onApply={close}
        />
      }
    >
      {result ? (
        <>
          <View style={styles.total}>
            <AppText>{texts.totalResults}</AppText>
            <View aria-live="polite" style={styles.number}>
              {state.isFetching ? (
                <FetchingIndicator size={20} />
              ) : (
                <AppText style={{ color: brandBlue }}>
                  {state.hasNetworkFailure ? '' : result.search?.totalResults}
                </AppText>
              )}
            </View>
          </View>
          {result.filters?.map((filter) => (
            <MultiFilter
              key={filter.filterName}
              filter={filter}
              chosen={chosenFilters}
              onTap={() => void showValues(filter)}
              onRemoved={() => {
                chosenFilters.remove(filter);
                apply();
              }}
            />
          ))}
          {result.selectableFilters?.map((filter) => (
            <FilterGroup
              key={filter.filterName}
              title={titleOf(filter)}
              values={filter.filterValues ?? []}
              isSelected={chosenFilters.has(filter)}
              onChanged={(value, isChecked) => switchFilter(filter, value, isChecked)}
            />
          ))}
        </>
      ) : (
        <CustomShimmer
          builder={() =>
            Array.from({ length: 10 }, (_, row) => (
              <ShimmerContainer key={row} height={48} verticalMargin={8} />
            ))
          }
        />
      )}
    </ScrollPage>
  );
}

const titleOf = ({ filterValues, friendlyName = '' }: Filter) => {
  const count = filterValues?.[0]?.count ?? 0;
  return count > 0 ? `${friendlyName} (${count})` : friendlyName;
};

const styles = StyleSheet.create({
  total: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 16,
  },
  number: { marginRight: 8 },
});
