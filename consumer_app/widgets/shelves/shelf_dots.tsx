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
  /** How wide the place of one dot is. */
  slotWidth?: number;
}

/** A dot for each page. That of the page in front is an empty ring. */
export function ShelfDots({
  controller,
  count,
  color,
  dotSize = 11,
  slotWidth = 21,
}: ShelfDotsProps) {
  // Half way between two pages neither is in front.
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
