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
  /** How many items a tablet shows at once. */
  displayType?: DisplayType;
  /** What gives the shelf its height; the first item unless given. */
  placeholder?: ReactElement;
  /** The colour of a row of dots below the pages. Without one there are none. */
  dotColor?: string;
  /** A button below the shelf takes the item in front. */
  isPicker?: boolean;
  /** What the items are taken from, when it loads on. */
  list?: ListSource<unknown>;
  /** Asks for the next page, or again for the one that failed. */
  onLoad?: () => void;
}

/** Items to turn over like pages. */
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
  const { isWithin, focusHandlers } = useKeyboardWithin();
  if (items.length === 0) return <AppText style={styles.empty}>{strings.shared.noResults}</AppText>;
  // A page that has the row for itself keeps the same distance from the screen's edge as the texts around it.
  const margin = AppPadding.horizontalPagePadding(window) - 16;
  const page = [
    styles.page,
    { paddingHorizontal: displayType === DisplayType.single ? margin : 8 },
  ];
  // The Tab key would never reach what comes after a shelf that goes on and on. A picker keeps it to one page.
  const goesOn = (list?.hasMore ?? false) && (isPicker || !isWithin);
  return (
    <>
      <FixedHeightShelf placeholder={<View style={page}>{placeholder}</View>} {...focusHandlers}>
        <Pager
          controller={controller}
          count={items.length + (goesOn ? 1 : 0)}
          isPicker={isPicker}
          // Whoever picks goes on quickly, so the next items are asked for earlier.
          nearby={isPicker && list ? 3 : 2}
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
