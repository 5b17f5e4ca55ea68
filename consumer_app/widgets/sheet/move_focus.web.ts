import type { ComponentRef } from 'react';
import type { View } from 'react-native';

/** Moves the focus of the keyboard and the screen reader to a view, unless the focus is already inside this view. */
export function moveFocus(view: ComponentRef<typeof View> | null): void {
  const element = view as unknown as HTMLElement | null;
  if (!element || element.contains(document.activeElement)) return;
  if (element.tabIndex < 0) {
    element.tabIndex = -1;
    element.style.outline = 'none';
  }
  element.focus({ preventScroll: true });
}
