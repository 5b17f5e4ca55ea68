import { FlashList } from '@shopify/flash-list';
import type { ReactElement } from 'react';
import { StyleSheet, View, useWindowDimensions } from 'react-native';
import { strings } from '../../services/string_service';
import { AppPadding } from '../../shared/app_padding';
import { AppText } from '../ui_library/text/app_text';
import { ListCell } from '../ui_library/page/list_cell';
import { FetchingIndicator } from '../ui_library/progress/fetching_indicator';
import { useKeyboardWithin } from '../ui_library/use_keyboard_within';
import { ShelfRoom } from './shelf_room';

/** Half of the space between two items. */
export const itemMargin = 8;

interface ListShelfProps<T> {
  items: readonly T[];
  keyOf: (item: T, index: number) => string;
  /** Should stay the same function, or every item is made anew. */
  renderItem: (item: T) => ReactElement;
  /** What gives the shelf its height. */
  placeholder: ReactElement;
  moreToLoad: () => boolean;
  /** Runs when the end comes near, with the number of items that are there. */
  onLoadMore: (index: number) => void;
}

/** A row to scroll through freely. Only the items near its window are made. */
export function ListShelf<T>({
  items,
  keyOf,
  renderItem,
  placeholder,
  moreToLoad,
  onLoadMore,
}: ListShelfProps<T>) {
  const window = useWindowDimensions();
  const { isWithin, focusHandlers } = useKeyboardWithin();
  if (items.length === 0) return <AppText style={styles.empty}>{strings.shared.noResults}</AppText>;
  const paddingHorizontal = AppPadding.horizontalPagePadding(window) - itemMargin;
  // The Tab key passes what is there, and then reaches the next shelf.
  const hasMore = moreToLoad() && !isWithin;
  return (
    <ShelfRoom placeholder={placeholder} {...focusHandlers}>
      <FlashList
        horizontal
        data={items}
        renderItem={({ item }) => <View style={styles.item}>{renderItem(item)}</View>}
        keyExtractor={keyOf}
        drawDistance={window.width}
        showsHorizontalScrollIndicator={false}
        onEndReached={hasMore ? () => onLoadMore(items.length) : undefined}
        onEndReachedThreshold={1}
        CellRendererComponent={ListCell}
        ListFooterComponent={hasMore ? <LoadingItem /> : null}
        contentContainerStyle={{ paddingHorizontal }}
        style={styles.row}
      />
    </ShelfRoom>
  );
}

const LoadingItem = () => (
  <View style={styles.loading}>
    <FetchingIndicator />
  </View>
);

const styles = StyleSheet.create({
  empty: { textAlign: 'center' },
  row: { flex: 1 },
  item: { marginHorizontal: itemMargin },
  loading: { flex: 1, width: 76, marginHorizontal: itemMargin },
});
