import { useEffect, useState } from 'react';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { onTopRouteChange } from '../../../shared/navigation/top_route';
import { doubleTapWindow } from '../../../shared/double_taps';

/**
 * Keeps every tap off a button that spends money until the page has stood still for a moment. `DoubleTapGuard`
 * catches a second tap only near the first one, which is not sure enough here.
 */
export function MoneyGuard({ children }: { children: ReactNode }) {
  const [latestMove, setLatestMove] = useState(0);
  const [moveAtRest, setMoveAtRest] = useState<number>();
  useEffect(() => onTopRouteChange(() => setLatestMove((count) => count + 1)), []);
  useEffect(() => {
    const timer = setTimeout(() => setMoveAtRest(latestMove), doubleTapWindow);
    return () => clearTimeout(timer);
  }, [latestMove]);
  return <View style={moveAtRest !== latestMove && styles.waiting}>{children}</View>;
}

const styles = StyleSheet.create({ waiting: { pointerEvents: 'box-only' } });
