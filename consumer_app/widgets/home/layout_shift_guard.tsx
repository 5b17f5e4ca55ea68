import { useRef, useState } from 'react';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { LayoutChangeEvent } from 'react-native';
import { useJustChanged } from '../../shared/use_just_changed';

/**
 * Ignores taps for a moment after `above` has changed its height. That shifts the children, so a tap would open
 * something else than the customer aimed at.
 */
export function LayoutShiftGuard({ above, children }: { above: ReactNode; children: ReactNode }) {
  const height = useRef<number>(undefined);
  const [shifts, setShifts] = useState(0);
  const hasJustShifted = useJustChanged(shifts);
  const onLayout = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    if (height.current !== undefined && height.current !== layout.height)
      setShifts((count) => count + 1);
    height.current = layout.height;
  };
  return (
    <View style={hasJustShifted && styles.ignoringTaps}>
      <View onLayout={onLayout}>{above}</View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ ignoringTaps: { pointerEvents: 'box-only' } });
