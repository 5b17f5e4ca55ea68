import { StyleSheet, View } from 'react-native';
import type { WallPostBloc } from '../../blocs/wall_post_bloc';
import type { Wall } from '../../services/wall_service';
import { useHasLargeText } from '../ui_library/text/text_room';
import { WallPostFilterDropdown } from './wall_post_filter_dropdown';
import { WallPostOrderDropdown } from './wall_post_order_dropdown';

export interface WallControl {
  bloc: WallPostBloc;
  wall: Wall;
}

/** Above the posts of a wall: in which order they stand, and on the customer's own wall also which of them. */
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
