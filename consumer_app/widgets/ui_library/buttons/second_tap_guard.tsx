import { useEffect, useState } from 'react';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { navigationRef } from '../../../shared/navigation/page_navigator';

/** The second tap of two comes within it, also while a page still slides out of the way. */
export const tappingTime = 500;

/**
 * For a button that spends money, and for what opens below the finger. Where a button has just been tapped
 * on a sheet or another page, the second of two quick taps would press this one.
 */
export function SecondTapGuard({ children }: { children: ReactNode }) {
  const [isAtRest, setIsAtRest] = useState(false);
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>;
    const wait = () => {
      clearTimeout(timer);
      setIsAtRest(false);
      timer = setTimeout(() => setIsAtRest(true), tappingTime);
    };
    wait();
    const stopListening = navigationRef.addListener('state', wait);
    return () => {
      clearTimeout(timer);
      stopListening();
    };
  }, []);
  return <View style={!isAtRest && styles.waiting}>{children}</View>;
}

const styles = StyleSheet.create({ waiting: { pointerEvents: 'box-only' } });
