import type { ComponentRef } from 'react';
import type { View } from 'react-native';

/** How a view is laid out. Some phones draw a page larger while another one covers it, which does not count. */
export function sizeOf(view: ComponentRef<typeof View>): { width: number; height: number } {
  let size = { width: 0, height: 0 };
  // Phones answer at once.
  view.measureLayout(view, (_x, _y, width, height) => {
    size = { width, height };
  });
  return size;
}
