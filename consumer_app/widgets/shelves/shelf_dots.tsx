import { useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { usePageSelector } from '../../shared/shelf_controller';
import type { ShelfController } from '../../shared/shelf_controller';
import { animateTo } from '../ui_library/motion/motion';

interface ShelfDotsProps {
  controller: ShelfController;
  count: number;
  color: string;
  dotSize?: number;
  /** The width reserved for each dot. */
  slotWidth?: number;
}

/** A dot for each page. For the current page, the dot is an empty ring. */
export function ShelfDots({
  controller,
  count,
  color,
  dotSize = 11,
  slotWidth = 21,
}: ShelfDotsProps) {
  // The index of the current page. Halfway between two pages, neither is the current one, so this is -1.
  const current = usePageSelector(controller, (page) =>
    Math.abs(page % 1) === 0.5 ? -1 : Math.round(page),
  );
  return (
    <View aria-hidden style={styles.row}>
      {Array.from({ length: count }, (_, index) => (
        <View key={index} style={[styles.slot, { width: slotWidth }]}>
          <Dot color={color} size={dotSize} isFilled={index !== current} />
        </View>
      ))}
    </View>
  );
}

function Dot({ color, size, isFilled }: { color: string; size: number; isFilled: boolean }) {
  const [opacity] = useState(() => new Animated.Value(isFilled ? 1 : 0));
  useEffect(() => animateTo(opacity, isFilled ? 1 : 0, 200).start(), [opacity, isFilled]);
  const round = { width: size, height: size, borderRadius: size / 2 };
  return (
    <View style={[round, { borderWidth: 1, borderColor: color }]}>
      <Animated.View
        testID={isFilled ? 'filled' : 'ring'}
        style={[round, styles.fill, { backgroundColor: color, opacity }]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center' },
  slot: { alignItems: 'center' },
  fill: { position: 'absolute', left: -1, top: -1 },
});
