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
 * An empty row above the first item, so that new items at the top appear on the screen. Without it, the list would keep
 * the current first item in place, and add the new ones above the screen.
 */
const start = Symbol('start');

/** The data of the last row. A new `End` makes the list render this row again, for example after a page has failed. */
class End {
  constructor(readonly list: Pick<ListSource<unknown>, 'items' | 'hasFailed'>) {}
}
type Row<T> = T | typeof start | End;

function edgeOf(row: unknown): string | undefined {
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
  /** Gives the caller access to the list, to scroll it automatically. */
  listRef?: RefObject<FlashListRef<unknown> | null>;
  /** Loads the next page, or retries the one that failed. */
  onLoad: () => void;
  /** Pass a stable function, or every row is rendered again. */
  renderItem: (item: T, index: number) => ReactElement | null;
  keyOf: (item: T, index: number) => string;
  /** Returns the type of a row's layout. Rows are only reused for items of the same type. */
  typeOf?: (item: T) => string;
  /**
   * The version of the bloc's state. When it changes, the list renders its rows again. Pass 0 if items are never
   * mutated.
   */
  version: number;
  /** The skeleton, shown while the first rows load. */
  skeleton?: ReactElement;
  /** Replaces the default error message that is shown if the first rows fail to load. */
  errorMessage?: string;
  /** Shown instead of "No results" if the list is empty. */
  emptyView?: ReactNode;
  /** A view above the rows, which scrolls with them. */
  header?: ReactElement;
  /** A view below the last row. */
  listFooter?: ReactElement | undefined;
}

// The list component that scrolls the rows. Animated, so that the bar of a page can move with the list.
const AnimatedList: ComponentType<
  FlashListProps<unknown> & { ref?: RefObject<FlashListRef<unknown> | null> | undefined }
> = Animated.createAnimatedComponent(FlashList<unknown>);

const nestingError =
  'A LoadableList must not be inside another scrolling view: it would load all its pages at once. ' +
  'Take a ListPage, and pass the content above the rows as its header. In a sheet, take a SheetList.';

/**
 * A list that loads page by page. Shows a skeleton first, then loads rows while the customer scrolls. If a later page
 * fails, the loaded rows stay, with an error below them.
 */
export function LoadableList<T>({
  list,
  listRef,
  onLoad,
  renderItem,
  keyOf,
  typeOf,
  version,
  skeleton,
  errorMessage,
  emptyView = <AppText style={styles.noResults}>{strings.shared.noResults}</AppText>,
  header,
  listFooter,
  overrideProps,
  ...rest
}: LoadableListProps<T>) {
  if (useContext(ScrolledContent) && __DEV__) throw new Error(nestingError);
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
  const renderPlaceholder = () => {
    if (items) return <>{emptyView}</>;
    return hasFailed ? <ErrorText message={errorMessage} onTap={onLoad} /> : skeleton;
  };
  return (
    <ScrolledContent value>
      <AnimatedList
        {...rest}
        // The list applies `style` only to the box around its scroll view. `overrideProps` sets the style of the scroll
        // view itself.
        overrideProps={{ style: scrollPaddingForBars, ...overrideProps }}
        ref={listRef}
        data={rows}
        renderItem={renderRow}
        keyExtractor={(item, index) => edgeOf(item) ?? keyOf(item as T, index - 1)}
        getItemType={(item) => edgeOf(item) ?? typeOf?.(item as T)}
        extraData={version}
        CellRendererComponent={ListCell}
        drawDistance={height / 2}
        ListHeaderComponent={header}
        ListFooterComponent={listFooter}
        ListEmptyComponent={renderPlaceholder()}
      />
    </ScrolledContent>
  );
}

const styles = StyleSheet.create({ noResults: { paddingVertical: 16, textAlign: 'center' } });
