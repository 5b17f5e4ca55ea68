import { FlashList } from '@shopify/flash-list';
import type { ReactElement } from 'react';
import { Platform, StyleSheet, View, useWindowDimensions } from 'react-native';
import type { FocusEvent } from 'react-native';
import type { ListSource } from '../../blocs/pieces/paged_list';
import { strings } from '../../services/string_service';
import { AppPadding } from '../../shared/app_padding';
import { isByKeyboard } from '../../shared/keyboard_focus';
import { ErrorText } from '../ui_library/messages/error_text';
import { AppText } from '../ui_library/text/app_text';
import { ListCell } from '../ui_library/page/list_cell';
import { FetchingIndicator } from '../ui_library/progress/fetching_indicator';
import { useKeyboardWithin } from '../ui_library/use_keyboard_within';
import { FixedHeightShelf } from './fixed_height_shelf';

/** Half of the space between two items. */
const itemMargin = 8;

interface ListShelfProps<T> {
  items: readonly T[];
  keyOf: (item: T, index: number) => string;
  /** Pass a stable function, or every item is rendered again. */
  renderItem: (item: T) => ReactElement;
  /** An item of the greatest possible height, to set the height of the shelf. */
  placeholder: ReactElement;
  /** The paged list from which the items come. */
  list: ListSource<unknown>;
  /** Loads the next page, or retries the one that failed. */
  onLoad: () => void;
}

/** A row that the customer can scroll freely. Only renders the items near the visible part. */
export function ListShelf<T>({
  items,
  keyOf,
  renderItem,
  placeholder,
  list,
  onLoad,
}: ListShelfProps<T>) {
  const window = useWindowDimensions();
  const { hasKeyboardFocus, focusHandlers } = useKeyboardWithin();
  if (items.length === 0) return <AppText style={styles.empty}>{strings.shared.noResults}</AppText>;
  const paddingHorizontal = AppPadding.horizontalPagePadding(window) - itemMargin;
  // Don't load more items while the keyboard focus is in this shelf. Otherwise, the Tab key would never get past the
  // last item.
  const hasMore = list.hasMore && !hasKeyboardFocus;
  const { hasFailed } = list;
  return (
    <FixedHeightShelf placeholder={placeholder} {...focusHandlers}>
      <FlashList
        horizontal
        data={items}
        renderItem={({ item }) => (
          <View {...(Platform.OS === 'web' && { onFocus: scrollToWholeItem })} style={styles.item}>
            {renderItem(item)}
          </View>
        )}
        keyExtractor={keyOf}
        drawDistance={window.width}
        showsHorizontalScrollIndicator={false}
        onEndReached={hasMore && !hasFailed ? onLoad : undefined}
        onEndReachedThreshold={1}
        CellRendererComponent={ListCell}
        ListFooterComponent={
          hasMore ? hasFailed ? <FailedItem onLoad={onLoad} /> : <LoadingItem /> : null
        }
        contentContainerStyle={{ paddingHorizontal }}
        style={styles.row}
      />
    </FixedHeightShelf>
  );
}

/**
 * Scrolls until the whole item with the keyboard focus is visible. Browsers stop as soon as a part of it is visible.
 */
function scrollToWholeItem(event: FocusEvent): void {
  if (!isByKeyboard(event)) return;
  const item = event.currentTarget as unknown as HTMLElement;
  item.scrollIntoView({ block: 'nearest', inline: 'nearest' });
}

const LoadingItem = () => (
  <View style={styles.loading}>
    <FetchingIndicator />
  </View>
);

const FailedItem = ({ onLoad }: { onLoad: () => void }) => (
  <View style={styles.failed}>
    <ErrorText onTap={onLoad} />
  </View>
);

const styles = StyleSheet.create({
  empty: { textAlign: 'center' },
  row: { flex: 1 },
  item: { paddingHorizontal: itemMargin },
  failed: { flex: 1, width: 240, justifyContent: 'center' },
  loading: { flex: 1, width: 76, marginHorizontal: itemMargin },
});
