import { FlashList } from '@shopify/flash-list';
import type { FlashListProps, FlashListRef } from '@shopify/flash-list';
import { useCallback, useContext, useEffect, useMemo, useRef } from 'react';
import type { ComponentType, ReactElement, ReactNode, RefObject } from 'react';
import { Animated, StyleSheet, useWindowDimensions } from 'react-native';
import type { ListSource } from '../../../blocs/pieces/paged_list';
import { strings } from '../../../services/string_service';
import { ErrorText } from '../messages/error_text';
import { AppText } from '../text/app_text';
import { ListCell } from './list_cell';
import { ListEnd } from './list_end';
import { scrollPaddingForBars } from './page_scroll';
import { ScrolledContent } from './scrolled_content';

/**
 * Lists keep their first visible row in its place when others come above it. Whoever is at the top sees this one
 * first, and so also what has come since.
 */
const start = Symbol('start');

/** Another one for each page, so that it alone is rendered again, and none of the rows that were there before. */
class End {
  constructor(readonly list: Pick<ListSource<unknown>, 'items' | 'hasFailed'>) {}
}
type Row<T> = T | typeof start | End;

function markOf(row: unknown): string | undefined {
  if (row === start) return 'start';
  return row instanceof End ? 'end' : undefined;
}

export interface LoadableListProps<T> extends Pick<
  FlashListProps<T>,
  | 'contentContainerStyle'
  | 'keyboardShouldPersistTaps'
  | 'overrideProps'
  | 'onScroll'
  | 'renderScrollComponent'
  | 'style'
> {
  list: ListSource<T>;
  /** For who scrolls it on the customer's behalf. */
  view?: RefObject<FlashListRef<unknown> | null>;
  /** Asks for the next page, or again for the one that failed. */
  onLoad: () => void;
  /** Should stay the same function, or every row is made anew. */
  renderItem: (item: T, index: number) => ReactElement | null;
  keyOf: (item: T, index: number) => string;
  /** Rows that look different are of different types. */
  typeOf?: (item: T) => string;
  /** The version of the bloc's state: rows render again when it changes. 0 if items are never changed in place. */
  version: number;
  /** Stands for the rows until the first of them have come. */
  skeleton?: ReactElement;
  /** In place of the usual sentence about a failure. */
  failure?: string;
  /** In place of "No results". */
  nothing?: ReactNode;
  /** Scrolls away above the rows. */
  header?: ReactElement;
  /** Follows the last row. */
  ending?: ReactElement | undefined;
}

// The bar of a page moves along with the list.
const AnimatedList: ComponentType<
  FlashListProps<unknown> & { ref?: RefObject<FlashListRef<unknown> | null> | undefined }
> = Animated.createAnimatedComponent(FlashList<unknown>);

const misplaced =
  'A LoadableList scrolls by itself. Inside what scrolls already it would load all its pages at once. ' +
  'Take a ListPage, and give it what stands above the rows as its header. In a sheet, take a SheetList.';

/**
 * Rows that were loaded: at first their outline, then as many as the customer scrolls to, and at the end what
 * comes next. A failure stands in place of the rows only where there are none.
 */
export function LoadableList<T>({
  list,
  view,
  onLoad,
  renderItem,
  keyOf,
  typeOf,
  version,
  skeleton,
  failure,
  nothing = <AppText style={styles.nothing}>{strings.shared.noResults}</AppText>,
  header,
  ending,
  overrideProps,
  ...rest
}: LoadableListProps<T>) {
  if (useContext(ScrolledContent) && __DEV__) throw new Error(misplaced);
  const { height } = useWindowDimensions();
  const { items, hasMore, hasFailed } = list;
  const hasEnd = items !== undefined && (hasMore || hasFailed);
  const rows = useMemo<Row<T>[]>(() => {
    if (!items?.length && !hasEnd) return [];
    return [start, ...(items ?? []), ...(hasEnd ? [new End({ items, hasFailed })] : [])];
  }, [hasEnd, hasFailed, items]);
  const latestLoad = useRef(onLoad);
  useEffect(() => {
    latestLoad.current = onLoad;
  });
  const renderRow = useCallback(
    ({ item, index }: { item: unknown; index: number }) => {
      if (item === start) return null;
      if (!(item instanceof End)) return renderItem(item as T, index - 1);
      return <ListEnd list={item.list} onLoad={() => latestLoad.current()} />;
    },
    [renderItem],
  );
  const inPlaceOfRows = () => {
    if (items) return <>{nothing}</>;
    return hasFailed ? <ErrorText message={failure} onTap={onLoad} /> : skeleton;
  };
  return (
    <ScrolledContent value>
      <AnimatedList
        {...rest}
        // Its own style is that of the box around what scrolls.
        overrideProps={{ style: scrollPaddingForBars, ...overrideProps }}
        ref={view}
        data={rows}
        renderItem={renderRow}
        keyExtractor={(item, index) => markOf(item) ?? keyOf(item as T, index - 1)}
        getItemType={(item) => markOf(item) ?? typeOf?.(item as T)}
        extraData={version}
        CellRendererComponent={ListCell}
        drawDistance={height / 2}
        ListHeaderComponent={header}
        ListFooterComponent={ending}
        ListEmptyComponent={inPlaceOfRows()}
      />
    </ScrolledContent>
  );
}

const styles = StyleSheet.create({ nothing: { paddingVertical: 16, textAlign: 'center' } });
