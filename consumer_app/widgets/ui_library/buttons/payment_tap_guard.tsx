import { useEffect, useState } from 'react';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { onTopRouteChange } from '../../../shared/navigation/on_top_route_change';
import { useJustChanged } from '../../../shared/use_just_changed';

/**
 * Ignores all taps on its children for 500 ms after a page, sheet or dialog has opened or closed. `DoubleTapGuard` only
 * ignores taps at the position of the previous tap, which isn't safe enough for a button that spends money.
 */
export function PaymentTapGuard({ children }: { children: ReactNode }) {
  const [navigationCount, setNavigationCount] = useState(0);
  const hasJustNavigated = useJustChanged(navigationCount, -1);
  useEffect(() => onTopRouteChange(() => setNavigationCount((count) => count + 1)), []);
  return <View style={hasJustNavigated && styles.waiting}>{children}</View>;
}

const styles = StyleSheet.create({ waiting: { pointerEvents: 'box-only' } });
