import type { KeyDownEvent } from 'react-native';

/** Does nothing on phones: keyboard navigation within lists is only needed in browsers. */
export const moveByKey = (_role: 'option' | 'radio'): ((event: KeyDownEvent) => void) | undefined =>
  undefined;
