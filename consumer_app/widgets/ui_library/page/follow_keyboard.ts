import { useSyncExternalStore } from 'react';
import { Keyboard } from 'react-native';

/** Tells whenever the phone's keyboard comes, goes or changes its height. */
export function followKeyboard(onChange: () => void): () => void {
  const subscriptions = [
    Keyboard.addListener('keyboardDidShow', onChange),
    Keyboard.addListener('keyboardDidHide', onChange),
  ];
  return () => subscriptions.forEach((subscription) => subscription.remove());
}

const isVisible = () => Keyboard.isVisible();

/** For what would leave a page no room beside the keyboard. Browsers never tell of theirs. */
export const useHasKeyboard = (): boolean => useSyncExternalStore(followKeyboard, isVisible);
