import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

/**
 * Equally wide items side by side, all as high as the highest. However far it is swept, the row comes to rest
 * with a whole item at its start. The first one stands `inset` from the edge.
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
    // On Android a row of pages around it would take every finger for itself.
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

// Browsers know no intervals, but places to stop at. Those with a mouse also need something to drag.
const styles = StyleSheet.create({
  row: {
    flexGrow: 0,
    scrollSnapType: 'x mandatory',
    overscrollBehaviorX: 'contain',
    scrollbarWidth: 'thin',
  } as object,
  item: { scrollSnapAlign: 'start', scrollSnapStop: 'always' } as object,
});
