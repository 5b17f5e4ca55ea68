import type { ComponentRef } from 'react';
import { AccessibilityInfo } from 'react-native';
import type { View } from 'react-native';

/** Moves the screen reader to a view that has just appeared. */
export function moveFocus(view: ComponentRef<typeof View> | null): void {
  if (view) AccessibilityInfo.sendAccessibilityEvent(view, 'focus');
}
