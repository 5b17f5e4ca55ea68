import { useEffect, useState } from 'react';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { onNewFront } from '../../../shared/navigation/new_front';
import { tappingTime } from '../../../shared/quick_taps';

/**
 * Keeps every tap off a button that spends money until the page has stood still for a moment. `SecondTapCatcher`
 * catches a second tap only near the first one, which is not sure enough here.
 */
export function MoneyGuard({ children }: { children: ReactNode }) {
  const [latestMove, setLatestMove] = useState(0);
  const [moveAtRest, setMoveAtRest] = useState<number>();
  useEffect(() => onNewFront(() => setLatestMove((count) => count + 1)), []);
  useEffect(() => {
    const timer = setTimeout(() => setMoveAtRest(latestMove), tappingTime);
    return () => clearTimeout(timer);
  }, [latestMove]);
  return <View style={moveAtRest !== latestMove && styles.waiting}>{children}</View>;
}

const styles = StyleSheet.create({ waiting: { pointerEvents: 'box-only' } });
