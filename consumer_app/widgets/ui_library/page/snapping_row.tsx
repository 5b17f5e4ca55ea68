import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

/**
 * Equally wide items side by side, all as high as the highest. However far the customer swipes, scrolling stops with a
 * whole item at the start. `inset` is the space before the first item.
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
    // Prevents a surrounding pager from taking over all swipes on Android.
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

// CSS scroll snapping, because browsers ignore `snapToInterval`. The scroll bar is for customers with a mouse.
const styles = StyleSheet.create({
  row: {
    flexGrow: 0,
    scrollSnapType: 'x mandatory',
    overscrollBehaviorX: 'contain',
    scrollbarWidth: 'thin',
  } as object,
  item: { scrollSnapAlign: 'start', scrollSnapStop: 'always' } as object,
});
