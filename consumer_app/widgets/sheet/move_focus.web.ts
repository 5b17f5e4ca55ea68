import type { ComponentRef } from 'react';
import type { View } from 'react-native';

/** Brings keyboard and screen reader to a view that has just appeared, unless they are in it already. */
export function moveFocus(view: ComponentRef<typeof View> | null): void {
  const element = view as unknown as HTMLElement | null;
  if (!element || element.contains(document.activeElement)) return;
  if (element.tabIndex < 0) {
    element.tabIndex = -1;
    element.style.outline = 'none';
  }
  element.focus({ preventScroll: true });
}
