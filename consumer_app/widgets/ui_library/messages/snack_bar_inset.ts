import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import { Listeners } from '../../../shared/listeners';

interface Inset {
  height: number;
}

const insets = new Set<Inset>();
const listeners = new Listeners<void>();

function update(mutate: () => void): void {
  mutate();
  listeners.notify();
}

/** The total height of the bars and sheets at the bottom of the focused page. Snack bars are shown above them. */
export const snackBarInset = {
  height: () => [...insets].reduce((sum, { height }) => sum + height, 0),
  subscribe: listeners.add,
};

/**
 * Keeps snack bars above a bar or sheet at the bottom of the screen, while its page is focused. Returns the handler for
 * the `onLayout` of that bar or sheet.
 */
export function useSnackBarInset(): (event: LayoutChangeEvent) => void {
  const navigation = useContext(NavigationContext);
  const [inset] = useState<Inset>(() => ({ height: 0 }));
  useEffect(() => {
    const addInset = () => update(() => insets.add(inset));
    const removeInset = () => update(() => insets.delete(inset));
    if (navigation?.isFocused() !== false) addInset();
    const cleanups = [
      navigation?.addListener('focus', addInset),
      navigation?.addListener('blur', removeInset),
      removeInset,
    ];
    return () => {
      for (const cleanUp of cleanups) cleanUp?.();
    };
  }, [inset, navigation]);
  return ({ nativeEvent }) => update(() => (inset.height = nativeEvent.layout.height));
}
