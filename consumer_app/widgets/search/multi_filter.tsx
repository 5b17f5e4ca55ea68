import { StyleSheet } from 'react-native';
import type { ChosenFilters } from '../../model/search/chosen_filters';
import type { Filter } from '../../model/search/filter';
import { brandBlue } from '../../shared/app_colors';
import { searchTexts } from '../../strings/uk/search_texts';
import { fill } from '../../shared/fill';
import { AppIcon } from '../icons/app_icon';
import { PressableSurface } from '../ui_library/buttons/pressable_surface';
import { trackedTap } from '../ui_library/buttons/tracked_tap';
import { AppText } from '../ui_library/text/app_text';
import { FilterRow } from './filter_row';

/** A filter with several values. Shows the selected ones, and opens the list of all values. */
export function MultiFilter({
  filter,
  chosen,
  onTap,
  onRemoved,
}: {
  filter: Filter;
  chosen: ChosenFilters;
  onTap: () => void;
  onRemoved: () => void;
}) {
  const { friendlyName = '' } = filter;
  const isChosen = chosen.has(filter);
  const values = chosen.valuesOf(filter).map(({ formattedValue }) => formattedValue);
  const open = trackedTap(
    {
      eventName: isChosen ? 'cancel_filter' : 'show_search_filter_values',
      eventProperties: () => ({ search_filter: friendlyName }),
    },
    onTap,
  );
  return (
    <FilterRow>
      <PressableSurface role="button" onPress={open} style={styles.title}>
        <AppText numberOfLines={3} style={[styles.text, isChosen && { color: brandBlue }]}>
          {isChosen ? `${friendlyName} - ${values.join(', ')}` : friendlyName}
        </AppText>
        {!isChosen && <AppIcon name="chevronRight" />}
      </PressableSurface>
      {isChosen && (
        <PressableSurface
          role="button"
          aria-label={fill(searchTexts.removeFilter, { filter: friendlyName })}
          onPress={onRemoved}
          style={styles.remove}
        >
          <AppIcon name="cancel" size={22} />
        </PressableSurface>
      )}
    </FilterRow>
  );
}

const styles = StyleSheet.create({
  title: { flex: 1, minHeight: 56, flexDirection: 'row', alignItems: 'center', gap: 16 },
  text: { flex: 1, paddingVertical: 8 },
  remove: { width: 44, alignItems: 'flex-end', justifyContent: 'center' },
});
