import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { SearchBloc } from '../../blocs/search_bloc';
import type { SearchState } from '../../blocs/states/bloc_search_state';
import { SearchType } from '../../model/search/search_type';
import { strings } from '../../services/string_service';
import { brandBlue, textGrey } from '../../shared/app_colors';
import { useBlocState } from '../../shared/bloc_hooks';
import { useHorizontalPagePadding } from '../../shared/use_horizontal_page_padding';
import { fillCount } from '../../shared/fill';
import { ButtonType } from '../ui_library/buttons/button_enums';
import { ButtonPair } from '../ui_library/buttons/button_pair';

const { clearAll, noResults, search, viewCases, viewMakers, viewResults, viewWines } =
  strings.shared;

const labels: Partial<Record<SearchType, string>> = {
  [SearchType.Wine]: viewWines,
  [SearchType.Case]: viewCases,
  [SearchType.Maker]: viewMakers,
  [SearchType.Other]: viewResults,
};

/** The buttons to clear all filters, or to show the matching results. */
export function FilterButtons({
  bloc,
  onClear,
  onApply,
}: {
  bloc: SearchBloc;
  onClear: () => void;
  onApply: () => void;
}) {
  const { state } = useBlocState(bloc);
  const paddingHorizontal = useHorizontalPagePadding();
  const { bottom } = useSafeAreaInsets();
  const isFetching = !state || state.isFetching;
  return (
    <ButtonPair
      style={[styles.row, { paddingHorizontal, paddingBottom: bottom + 8 }]}
      buttons={[
        {
          label: clearAll,
          type: ButtonType.secondary,
          color: brandBlue,
          eventName: 'clear_search_filters',
          onPressed: onClear,
        },
        {
          label: isFetching ? search : labelOf(bloc, state),
          isBusy: isFetching,
          minFontSize: 10,
          type: ButtonType.primary,
          textColor: state?.noResults ? textGrey : 'white',
          eventName: 'apply_search_filters',
          disabled: state?.noResults,
          onPressed: onApply,
        },
      ]}
    />
  );
}

function labelOf({ searchType }: SearchBloc, state: SearchState): string {
  const { hasNetworkFailure, noResults: isEmpty, searchPageResult } = state;
  if (isEmpty) return noResults;
  if (hasNetworkFailure) return search;
  const total = searchPageResult?.search?.totalResults ?? 0;
  const label = (searchType && labels[searchType]) ?? search;
  return fillCount(label, total, { numResults: String(total) });
}

const styles = StyleSheet.create({ row: { paddingTop: 8, backgroundColor: 'white' } });
