import { useRef, useState } from 'react';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { LayoutChangeEvent } from 'react-native';
import { useJustChanged } from '../../shared/use_just_changed';

/**
 * Shows `above`, and the children below it. Ignores taps for 500 ms after the height of `above` has changed: the
 * children have moved then, so a tap could open the wrong one.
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
