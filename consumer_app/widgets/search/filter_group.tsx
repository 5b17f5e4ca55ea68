import { StyleSheet } from 'react-native';
import type { FilterValue } from '../../model/search/filter';
import { brandBlue } from '../../shared/app_colors';
import { PressableSurface } from '../ui_library/buttons/pressable_surface';
import { CheckBox } from '../ui_library/fields/check_box';
import { AppText } from '../ui_library/text/app_text';
import { FilterRow } from './filter_row';

/** A checkbox that turns a filter on or off. */
export function FilterGroup({
  title,
  values,
  isSelected,
  onChanged,
}: {
  title: string;
  values: readonly FilterValue[];
  isSelected: boolean;
  onChanged: (value: FilterValue, isChecked: boolean) => void;
}) {
  return values.map((value) => (
    <FilterRow key={value.value}>
      <PressableSurface
        role="checkbox"
        aria-checked={isSelected}
        onPress={() => onChanged(value, !isSelected)}
        style={styles.tile}
      >
        <AppText style={[styles.title, isSelected && { color: brandBlue }]}>{title}</AppText>
        <CheckBox isChecked={isSelected} />
      </PressableSurface>
    </FilterRow>
  ));
}

const styles = StyleSheet.create({
  tile: { flex: 1, minHeight: 56, flexDirection: 'row', alignItems: 'center', gap: 16 },
  title: { flex: 1, paddingVertical: 8 },
});
