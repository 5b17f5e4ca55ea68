import { StyleSheet, View } from 'react-native';
import { AppRegion } from '../../app_config';
import type { SearchPageResult } from '../../model/search/search_page_result';
import { SearchType } from '../../model/search/search_type';
import { strings } from '../../services/string_service';
import { brandBlue, separatorGrey } from '../../shared/app_colors';
import { useProvider } from '../../shared/provider_container';
import { searchTexts as texts } from '../../strings/uk/search_texts';
import { fill } from '../../shared/fill';
import { regionProvider } from '../../top_level_providers';
import { ButtonSize, ButtonType } from '../ui_library/buttons/button_enums';
import { CustomButton } from '../ui_library/buttons/custom_button';
import { CustomDropdownButton } from '../ui_library/fields/custom_dropdown_button';
import { PaddedElement } from '../ui_library/page/padded_element';
import { AutoSizeText } from '../ui_library/text/auto_size_text';
import { useHasLargeText } from '../ui_library/text/text_bounds';
import { CorrectedText } from './corrected_text';

const typeItems = [
  { value: SearchType.Wine, name: texts.kinds.wines },
  { value: SearchType.Case, name: texts.kinds.cases },
  { value: SearchType.Maker, name: texts.kinds.makers },
  { value: SearchType.Group, name: texts.kinds.groups },
  { value: SearchType.Other, name: texts.kinds.other },
].map(({ value, name }) => {
  const text = fill(texts.view, { kind: name });
  const child = (
    <AutoSizeText role="headlineMedium" style={{ fontSize: 15, color: brandBlue }}>
      {text}
    </AutoSizeText>
  );
  return { value, text, child };
});

/** The controls above the results: the type of results, the sort order and the filters. */
export function SearchActions({
  searchType,
  result,
  sortApplied,
  filtersApplied,
  onSearchTypeChanged,
  onSort,
  onFilter,
}: {
  searchType: SearchType;
  result: SearchPageResult | undefined;
  sortApplied: boolean;
  filtersApplied: boolean;
  onSearchTypeChanged: (type: SearchType) => void;
  /** `undefined` if there is nothing to sort, or no sort order to choose. */
  onSort: (() => void) | undefined;
  /** `undefined` if there are no filters for these results. */
  onFilter: (() => void) | undefined;
}) {
  const isStacked = useHasLargeText();
  const region = useProvider(regionProvider);
  const items = typeItems.filter(
    ({ value }) => value !== SearchType.Other || region === AppRegion.uk,
  );
  return (
    <PaddedElement style={styles.header}>
      {result?.spellingSuggestion && (
        <CorrectedText
          suggestion={result.spellingSuggestion}
          total={result.search?.totalResults ?? 10}
        />
      )}
      <View style={[styles.row, isStacked && styles.stack]}>
        <View style={!isStacked && styles.kind}>
          <CustomDropdownButton
            label={strings.shared.view}
            value={searchType}
            items={items}
            onChanged={onSearchTypeChanged}
            boxed={false}
            color={brandBlue}
          />
        </View>
        <View style={[styles.buttons, !isStacked && styles.half]}>
          <Action
            label={strings.shared.sort}
            eventName="view_search_result_sort_options"
            applied={sortApplied}
            onPressed={onSort}
          />
          <Action
            label={strings.shared.filter}
            eventName="view_search_result_filter_options"
            applied={filtersApplied}
            onPressed={onFilter}
          />
        </View>
      </View>
    </PaddedElement>
  );
}

function Action({
  label,
  eventName,
  applied,
  onPressed,
}: {
  label: string;
  eventName: string;
  applied: boolean;
  onPressed: (() => void) | undefined;
}) {
  return (
    <View style={styles.action}>
      {onPressed && (
        <CustomButton
          type={ButtonType.secondary}
          size={ButtonSize.smallest}
          borderThickness={1.25}
          color={brandBlue}
          applied={applied}
          eventName={eventName}
          onPressed={onPressed}
        >
          <AutoSizeText style={{ fontSize: 15 }}>{label}</AutoSizeText>
        </CustomButton>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  header: { paddingVertical: 8, borderBottomWidth: 1, borderColor: separatorGrey },
  row: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  stack: { flexDirection: 'column', alignItems: 'stretch', gap: 8 },
  kind: { flex: 2 },
  buttons: { flexDirection: 'row', gap: 8 },
  half: { flex: 2 },
  action: { flex: 1 },
});
