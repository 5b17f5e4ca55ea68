import { useEffect, useRef } from 'react';
import type { ComponentRef } from 'react';
import type { View } from 'react-native';
import { moveFocus } from './move_focus';

const focusable =
  'a[href], button, input, select, textarea, [tabindex]:not([tabindex="-1"]), [contenteditable="true"]';

const isReachable = (element: HTMLElement) =>
  !element.matches(':disabled, [aria-disabled="true"], [inert] *, [aria-hidden="true"] *') &&
  element.getClientRects().length > 0;

/** Keeps the keyboard inside a view that has opened above the page. */
export function useModalFocus() {
  const view = useRef<ComponentRef<typeof View>>(null);

  useEffect(() => {
    const element = view.current as unknown as HTMLElement | null;
    if (!element) return;
    moveFocus(view.current);

    const goRound = (event: KeyboardEvent) => {
      if (event.key !== 'Tab') return;
      const stops = [...element.querySelectorAll<HTMLElement>(focusable)].filter(isReachable);
      const end = event.shiftKey ? stops[0] : stops.at(-1);
      const isAtEnd = document.activeElement === (end ?? element);
      const isAtStart = event.shiftKey && document.activeElement === element;
      if (!isAtEnd && !isAtStart) return;
      event.preventDefault();
      (event.shiftKey ? stops.at(-1) : stops[0])?.focus();
    };
    element.addEventListener('keydown', goRound);
    return () => element.removeEventListener('keydown', goRound);
  }, []);
  return view;
}
