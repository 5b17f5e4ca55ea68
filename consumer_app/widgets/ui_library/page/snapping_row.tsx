import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

/**
 * A row of equally wide items that scrolls sideways. Scrolling stops at the start of an item, or at the end of the row.
 * `inset` is the space before the first item and after the last.
 */
export const SnappingRow = ({
  itemWidth,
  inset,
  children,
}: {
  itemWidth: number;
  inset: number;
  children: readonly ReactNode[];
}) => (
  <ScrollView
    horizontal
    // On Android, lets this row scroll inside swipeable tabs, which would otherwise handle all swipes.
    nestedScrollEnabled
    snapToInterval={itemWidth}
    disableIntervalMomentum
    decelerationRate="fast"
    contentContainerStyle={{ paddingHorizontal: inset, paddingBottom: 8 }}
    style={[styles.row, { scrollPaddingInline: inset } as object]}
  >
    {children.map((item, index) => (
      <View key={index} style={[styles.item, { width: itemWidth }]}>
        {item}
      </View>
    ))}
  </ScrollView>
);

// Uses CSS to stop at the start of an item, because browsers ignore `snapToInterval`.
const styles = StyleSheet.create({
  row: {
    flexGrow: 0,
    scrollSnapType: 'x mandatory',
    overscrollBehaviorX: 'contain',
    scrollbarWidth: 'thin',
  } as object,
  item: { scrollSnapAlign: 'start', scrollSnapStop: 'always' } as object,
});
