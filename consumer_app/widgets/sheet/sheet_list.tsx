import { Fragment } from 'react';
import type { ReactElement, ReactNode } from 'react';
import { StyleSheet, View, useWindowDimensions } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import { LoadableList } from '../ui_library/page/loadable_list';
import { ScrolledContent } from '../ui_library/page/scrolled_content';
import { SheetScrollView, useOwnScrolling } from './sheet_body';
import { useSheetFrame } from './sheet_frame';

interface SheetListProps<T> {
  items: readonly T[];
  /** Pass a stable function, or every row of a long list is rendered again. */
  renderItem: (item: T) => ReactElement;
  keyOf: (item: T, index: number) => string;
  /**
   * The `version` that `useBlocState` returns: the rows of a long list render again when it changes. Pass 0 if the
   * items are never mutated.
   */
  version: number;
  contentContainerStyle?: StyleProp<ViewStyle>;
}

/** Lists up to this length render all rows. Longer lists only render those near the visible part. */
const maxShortListLength = 30;

/**
 * The rows of a sheet. A short list defines the height of the sheet. A long one only renders the rows near its visible
 * part.
 */
export const SheetList = <T,>(list: SheetListProps<T>): ReactNode =>
  list.items.length > maxShortListLength ? <LongList {...list} /> : <ShortList {...list} />;

const ShortList = <T,>({ items, keyOf, renderItem, contentContainerStyle }: SheetListProps<T>) => (
  <SheetScrollView contentContainerStyle={contentContainerStyle}>
    {items.map((item, index) => (
      <Fragment key={keyOf(item, index)}>{renderItem(item)}</Fragment>
    ))}
  </SheetScrollView>
);

function LongList<T>({ items, contentContainerStyle, ...list }: SheetListProps<T>) {
  const window = useWindowDimensions();
  const height = useSheetFrame()?.maxHeight ?? window.height;
  useOwnScrolling();
  return (
    <View style={[styles.long, { height }]}>
      <ScrolledContent value={false}>
        <LoadableList
          {...list}
          list={{ items, hasMore: false, hasFailed: false }}
          onLoad={() => {}}
          renderScrollComponent={SheetScrollView}
          contentContainerStyle={StyleSheet.flatten(contentContainerStyle)}
        />
      </ScrolledContent>
    </View>
  );
}

const styles = StyleSheet.create({ long: { flexShrink: 1 } });
