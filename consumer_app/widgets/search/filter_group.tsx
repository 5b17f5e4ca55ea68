import { StyleSheet, View } from 'react-native';
import type { FilterValue } from '../../model/search/filter';
import { brandBlue } from '../../shared/app_colors';
import { useTheme } from '../../shared/theme_context';
import { AppIcon } from '../icons/app_icon';
import { PressableSurface } from '../ui_library/buttons/pressable_surface';
import { AppText } from '../ui_library/text/app_text';
import { FilterRow } from './filter_row';

/** A filter that is either on or off. */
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
  const { colors } = useTheme();
  return values.map((value) => (
    <FilterRow key={value.value}>
      <PressableSurface
        role="checkbox"
        aria-checked={isSelected}
        onPress={() => onChanged(value, !isSelected)}
        style={styles.tile}
      >
        <AppText style={[styles.title, isSelected && { color: brandBlue }]}>{title}</AppText>
        <View
          style={[
            styles.box,
            { borderColor: isSelected ? colors.primary : colors.outline },
            isSelected && { backgroundColor: colors.primary },
          ]}
        >
          {isSelected && <AppIcon name="tick" size={16} color="white" />}
        </View>
      </PressableSurface>
    </FilterRow>
  ));
}

const styles = StyleSheet.create({
  tile: { flex: 1, minHeight: 56, flexDirection: 'row', alignItems: 'center', gap: 16 },
  title: { flex: 1, paddingVertical: 8 },
  box: {
    width: 22,
    height: 22,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderRadius: 3,
  },
});
