import { StyleSheet, View } from 'react-native';
import { useHasLargeText } from '../ui_library/text/text_bounds';
import type { WallControl } from './wall_control';
import { WallPostFilterDropdown } from './wall_post_filter_dropdown';
import { WallPostOrderDropdown } from './wall_post_order_dropdown';

/** The controls above the posts of a wall: the sort order and, only on the customer's own wall, a filter. */
export function WallpostDropdownMenus({
  showFilter,
  ...control
}: WallControl & { showFilter: boolean }) {
  const isStacked = useHasLargeText();
  return (
    <View style={isStacked ? styles.column : styles.row}>
      <View style={!isStacked && styles.order}>
        <WallPostOrderDropdown {...control} isBoxed={!showFilter} />
      </View>
      {showFilter && (
        <View style={styles.filter}>
          <WallPostFilterDropdown {...control} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 16, minHeight: 50 },
  column: { gap: 8 },
  order: { flex: 1 },
  filter: { alignItems: 'flex-start' },
});
