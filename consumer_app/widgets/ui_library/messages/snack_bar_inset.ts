import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import { Listeners } from '../../../shared/listeners';

interface Floor {
  height: number;
}

const floors = new Set<Floor>();
const listeners = new Listeners<void>();

function change(work: () => void): void {
  work();
  listeners.notify();
}

/** The total height of the bars and sheets at the bottom of the focused page. Snack bars are shown above them. */
export const snackBarInset = {
  height: () => [...floors].reduce((sum, { height }) => sum + height, 0),
  follow: listeners.add,
};

/**
 * Keeps snack bars above a bar or sheet at the bottom of the screen, while its page is focused. Returns the handler for
 * the `onLayout` of that bar or sheet.
 */
export function useSnackBarInset(): (event: LayoutChangeEvent) => void {
  const navigation = useContext(NavigationContext);
  const [floor] = useState<Floor>(() => ({ height: 0 }));
  useEffect(() => {
    const enter = () => change(() => floors.add(floor));
    const leave = () => change(() => floors.delete(floor));
    if (navigation?.isFocused() !== false) enter();
    const stops = [
      navigation?.addListener('focus', enter),
      navigation?.addListener('blur', leave),
      leave,
    ];
    return () => {
      for (const stop of stops) stop?.();
    };
  }, [floor, navigation]);
  return ({ nativeEvent }) => change(() => (floor.height = nativeEvent.layout.height));
}
