import { useEffect, useRef } from 'react';
import type { ComponentRef } from 'react';
import type { View } from 'react-native';
import { moveFocus } from './move_focus';

const focusable =
  'a[href], button, input, select, textarea, [tabindex]:not([tabindex="-1"]), [contenteditable="true"]';

const isReachable = (element: HTMLElement) =>
  !element.matches(':disabled, [aria-disabled="true"], [inert] *, [aria-hidden="true"] *') &&
  element.getClientRects().length > 0;

const rowOf = (element: HTMLElement) => element.closest<HTMLElement>('[style*="reading-order"]');
const readingOrderOf = (row: HTMLElement) => Number(row.style.getPropertyValue('reading-order'));

/**
 * Compares two controls by the order in which the Tab key reaches them. This is their order in the document or, for the
 * rows of a list, the order of their `reading-order` styles.
 */
function compareTabOrder(one: HTMLElement, other: HTMLElement): number {
  const [row, otherRow] = [rowOf(one), rowOf(other)];
  const areInOneList = row && otherRow && row.parentElement === otherRow.parentElement;
  if (areInOneList && row !== otherRow) return readingOrderOf(row) - readingOrderOf(otherRow);
  return one.compareDocumentPosition(other) & Node.DOCUMENT_POSITION_FOLLOWING ? -1 : 1;
}

/** Keeps the keyboard's focus inside a view that opens on top of the page. */
export function useModalFocus() {
  const view = useRef<ComponentRef<typeof View>>(null);

  useEffect(() => {
    const element = view.current as unknown as HTMLElement | null;
    if (!element) return;
    moveFocus(view.current);

    const wrapFocus = (event: KeyboardEvent) => {
      if (event.key !== 'Tab') return;
      const controls = [...element.querySelectorAll<HTMLElement>(focusable)]
        .filter(isReachable)
        .sort(compareTabOrder);
      const edgeControl = event.shiftKey ? controls[0] : controls.at(-1);
      const isAtEnd = document.activeElement === (edgeControl ?? element);
      const isAtStart = event.shiftKey && document.activeElement === element;
      if (!isAtEnd && !isAtStart) return;
      event.preventDefault();
      (event.shiftKey ? controls.at(-1) : controls[0])?.focus();
    };
    element.addEventListener('keydown', wrapFocus);
    return () => element.removeEventListener('keydown', wrapFocus);
  }, []);
  return view;
}
