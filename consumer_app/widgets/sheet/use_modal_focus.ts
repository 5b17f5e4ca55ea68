import { useEffect, useRef } from 'react';
import type { ComponentRef } from 'react';
import type { View } from 'react-native';
import { moveFocus } from './move_focus';

/** Moves the screen reader to a view that opens on top of the page. */
export function useModalFocus() {
  const view = useRef<ComponentRef<typeof View>>(null);
  useEffect(() => moveFocus(view.current), []);
  return view;
}
