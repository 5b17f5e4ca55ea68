import { useEffect, useRef } from 'react';
import type { ComponentRef } from 'react';
import type { View } from 'react-native';
import { moveFocus } from './move_focus';

/** For a view that opens above the page. */
export function useModalFocus() {
  const view = useRef<ComponentRef<typeof View>>(null);
  useEffect(() => moveFocus(view.current), []);
  return view;
}
