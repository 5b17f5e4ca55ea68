import { StyleSheet, View, useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { SearchBloc } from '../../blocs/search_bloc';
import type { SearchState } from '../../blocs/states/bloc_search_state';
import { SearchType } from '../../model/search/search_type';
import { strings } from '../../services/string_service';
import { brandBlue, textGrey } from '../../shared/app_colors';
import { useBlocState } from '../../shared/bloc_hooks';
import { useHorizontalPagePadding } from '../../shared/page_padding';
import { fill } from '../../strings_config';
import { ButtonSize, ButtonType } from '../ui_library/buttons/button_enums';
import { CustomButton } from '../ui_library/buttons/custom_button';
import { ButtonFetchingIndicator } from '../ui_library/progress/fetching_indicator';
import { AutoSizeGroup } from '../ui_library/text/auto_size_group';
import { AutoSizeLine } from '../ui_library/text/auto_size_line';
import { useHasLargeText } from '../ui_library/text/text_room';

const { clearAll, noResults, search, viewCases, viewMakers, viewResults, viewWines } =
  strings.shared;

const labels: Partial<Record<SearchType, string>> = {
  [SearchType.Wine]: viewWines,
  [SearchType.Case]: viewCases,
  [SearchType.Maker]: viewMakers,
  [SearchType.Other]: viewResults,
};

const gap = 16;
const buttonPadding = 10;

/** Takes all filters back, or shows what they leave. */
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
  const isStacked = useHasLargeText();
  const rowWidth = useWindowDimensions().width - 2 * paddingHorizontal;
  const width = (isStacked ? rowWidth : (rowWidth - gap) / 2) - 2 * buttonPadding;
  const half = !isStacked && styles.half;
  const isFetching = !state || state.isFetching;
  return (
    <AutoSizeGroup>
      <View
        style={[
          styles.row,
          isStacked && styles.stack,
          { paddingHorizontal, paddingBottom: bottom + 8 },
        ]}
      >
        <View style={half}>
          <CustomButton
            type={ButtonType.secondary}
            size={ButtonSize.smallMedium}
            color={brandBlue}
            eventName="clear_search_filters"
            onPressed={onClear}
          >
            <View style={{ width }}>
              <AutoSizeLine
                label={clearAll}
                role="headlineMedium"
                style={{ ...styles.label, color: brandBlue }}
              />
            </View>
          </CustomButton>
        </View>
        <View style={half}>
          <CustomButton
            type={ButtonType.primary}
            size={ButtonSize.smallMedium}
            eventName="apply_search_filters"
            disabled={isFetching || state.noResults}
            onPressed={onApply}
          >
            {isFetching ? (
              <ButtonFetchingIndicator color="white" strokeWidth={2} />
            ) : (
              <View style={{ width }}>
                <AutoSizeLine
                  label={labelOf(bloc, state)}
                  role="headlineMedium"
                  style={{ ...styles.label, color: state.noResults ? textGrey : 'white' }}
                  minFontSize={10}
                />
              </View>
            )}
          </CustomButton>
        </View>
      </View>
    </AutoSizeGroup>
  );
}

function labelOf({ searchType }: SearchBloc, state: SearchState): string {
  const { hasNetworkFailure, noResults: isEmpty, searchPageResult } = state;
  if (isEmpty) return noResults;
  if (hasNetworkFailure) return search;
  const total = searchPageResult?.search?.totalResults ?? 0;
  const label = (searchType && labels[searchType]) ?? search;
  return fill(label, { numResults: String(total), plural: total === 1 ? '' : 's' });
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap, paddingTop: 8, backgroundColor: 'white' },
  stack: { flexDirection: 'column', gap: 8 },
  half: { flex: 1 },
  label: { flexGrow: 1, textAlign: 'center' },
});
