import { useEffect, useState } from 'react';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { onTopRouteChange } from '../../../shared/navigation/top_route';
import { useJustChanged } from '../../../shared/use_just_changed';

/**
 * Keeps every tap off a button that spends money until the page has stood still for a moment. `DoubleTapGuard`
 * catches a second tap only near the first one, which is not sure enough here.
 */
export function MoneyGuard({ children }: { children: ReactNode }) {
  const [latestMove, setLatestMove] = useState(0);
  const hasJustMoved = useJustChanged(latestMove, -1);
  useEffect(() => onTopRouteChange(() => setLatestMove((count) => count + 1)), []);
  return <View style={hasJustMoved && styles.waiting}>{children}</View>;
}

const styles = StyleSheet.create({ waiting: { pointerEvents: 'box-only' } });
