import type { KeyDownEvent } from 'react-native';

/** Phones have no keys that lead through a list. */
export const moveByKey = (_role: 'option' | 'radio'): ((event: KeyDownEvent) => void) | undefined =>
  undefined;
