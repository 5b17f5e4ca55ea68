import { useEffect, useState } from 'react';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import { navigationRef } from '../../../shared/navigation/page_navigator';
import { tappingTime } from '../../../shared/tapping_time';

/**
 * For what opens below the finger. Where a button has just been tapped on a sheet or another page, the second
 * of two quick taps would press this one.
 */
export function SecondTapGuard({
  style,
  children,
}: {
  style?: StyleProp<ViewStyle>;
  /** A function can have the guard wait once more, after a press. */
  children: ReactNode | ((wait: () => void) => ReactNode);
}) {
  const [latestTap, setLatestTap] = useState(0);
  const [tapAtRest, setTapAtRest] = useState<number>();
  const wait = () => setLatestTap((count) => count + 1);
  useEffect(() => navigationRef.addListener('state', wait), []);
  useEffect(() => {
    const timer = setTimeout(() => setTapAtRest(latestTap), tappingTime);
    return () => clearTimeout(timer);
  }, [latestTap]);
  return (
    <View style={[style, tapAtRest !== latestTap && styles.waiting]}>
      {typeof children === 'function' ? children(wait) : children}
    </View>
  );
}

const styles = StyleSheet.create({ waiting: { pointerEvents: 'box-only' } });
