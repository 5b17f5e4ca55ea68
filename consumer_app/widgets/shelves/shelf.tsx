import type { ReactElement } from 'react';
import { StyleSheet, View, useWindowDimensions } from 'react-native';
import type { ListSource } from '../../blocs/pieces/paged_list';
import { DisplayType } from '../../services/device_service';
import { LayoutService } from '../../services/layout_service';
import { strings } from '../../services/string_service';
import { AppPadding } from '../../shared/app_padding';
import type { ShelfController } from '../../shared/shelf_controller';
import { ListEnd } from '../ui_library/page/list_end';
import { AppText } from '../ui_library/text/app_text';
import { useKeyboardWithin } from '../ui_library/use_keyboard_within';
import { Pager } from './pager';
import { ShelfDots } from './shelf_dots';
import { FixedHeightShelf } from './fixed_height_shelf';

interface ShelfProps {
  items: readonly ReactElement[];
  controller: ShelfController;
  /** The number of items that a tablet shows at once. Phones show one. */
  displayType?: DisplayType;
  /** An invisible item that sets the height of the shelf. Defaults to the first item. */
  placeholder?: ReactElement;
  /** The colour of the dots below the shelf. If not set, there are no dots. */
  dotColor?: string;
  /** Set if a button below the shelf picks the current item. */
  isPicker?: boolean;
  /** The list that the items come from. Set if it loads page by page. */
  list?: ListSource<unknown>;
  /** Loads the next page, or retries the one that failed. */
  onLoad?: () => void;
}

/** Items side by side, which the customer turns like pages. */
export function Shelf({
  items,
  controller,
  displayType = DisplayType.single,
  placeholder = items[0],
  dotColor,
  isPicker = false,
  list,
  onLoad,
}: ShelfProps) {
  const window = useWindowDimensions();
  const { hasKeyboardFocus, focusHandlers } = useKeyboardWithin();
  if (items.length === 0) return <AppText style={styles.empty}>{strings.shared.noResults}</AppText>;
  // The padding beside an item if `displayType` is `single`. Aligns the item with the texts above and below the shelf.
  const margin = AppPadding.horizontalPagePadding(window) - 16;
  const page = [
    styles.page,
    { paddingHorizontal: displayType === DisplayType.single ? margin : 8 },
  ];
  // True if the shelf loads more items at its end. It doesn't while it has the keyboard focus, or the Tab key would
  // never get past the last item. In a picker, the Tab key only reaches the current item, so more items do no harm.
  const canLoadMore = (list?.hasMore ?? false) && (isPicker || !hasKeyboardFocus);
  return (
    <>
      <FixedHeightShelf placeholder={<View style={page}>{placeholder}</View>} {...focusHandlers}>
        <Pager
          controller={controller}
          count={items.length + (canLoadMore ? 1 : 0)}
          isPicker={isPicker}
          // Customers move on quickly in a picker. Render more pages ahead there, so that the next items load earlier.
          renderedPerSide={isPicker && list ? 3 : 2}
          pageShare={LayoutService.instance().itemFraction(window, displayType)}
          renderPage={(index) => (
            <View style={page}>{items[index] ?? <ListEnd list={list!} onLoad={onLoad!} />}</View>
          )}
        />
      </FixedHeightShelf>
      {dotColor !== undefined && (
        <View style={styles.dots}>
          <ShelfDots controller={controller} count={items.length} color={dotColor} />
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  empty: { textAlign: 'center' },
  page: { flexGrow: 1 },
  dots: { height: 18, marginBottom: 16 },
});
