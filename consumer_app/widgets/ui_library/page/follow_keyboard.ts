import { useSyncExternalStore } from 'react';
import { Keyboard } from 'react-native';

/** Calls `onChange` whenever the on-screen keyboard opens, closes or changes its height. */
export function followKeyboard(onChange: () => void): () => void {
  const subscriptions = [
    Keyboard.addListener('keyboardDidShow', onChange),
    Keyboard.addListener('keyboardDidHide', onChange),
  ];
  return () => subscriptions.forEach((subscription) => subscription.remove());
}

const isVisible = () => Keyboard.isVisible();

/** True while the on-screen keyboard is open, to hide views for which there is no space. Always false in browsers. */
export const useHasKeyboard = (): boolean => useSyncExternalStore(followKeyboard, isVisible);
