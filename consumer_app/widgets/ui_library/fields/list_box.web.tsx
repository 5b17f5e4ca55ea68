import { useEffect } from 'react';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import type { KeyDownEvent, Role } from 'react-native';
import { useModalFocus } from '../../sheet/modal_focus';

const optionsOf = (list: HTMLElement) => [...list.querySelectorAll<HTMLElement>('[role=option]')];

/** Where a key leads from the option at `place`. */
function optionFor(key: string, options: readonly HTMLElement[], place: number) {
  if (key === 'ArrowDown') return options[place + 1];
  if (key === 'ArrowUp') return options[place - 1];
  if (key === 'Home') return options[0];
  if (key === 'End') return options.at(-1);
  // A letter leads to the next option that begins with it.
  const others = [...options.slice(place + 1), ...options.slice(0, place)];
  return others.find(({ textContent }) => textContent[0]?.toLowerCase() === key.toLowerCase());
}

/** The keyboard begins at the chosen option, or else the first one, and moves as in the browser's own lists. */
export function ListBox({ label, children }: { label: string | undefined; children: ReactNode }) {
  const view = useModalFocus();
  useEffect(() => {
    const list = view.current as unknown as HTMLElement;
    const chosen = list.querySelector<HTMLElement>('[aria-selected=true]') ?? optionsOf(list)[0];
    chosen?.focus({ preventScroll: true });
  }, [view]);

  const move = (event: KeyDownEvent) => {
    const { altKey, ctrlKey, key, metaKey } = event.nativeEvent as unknown as KeyboardEvent;
    if (altKey || ctrlKey || metaKey) return;
    const options = optionsOf(view.current as unknown as HTMLElement);
    optionFor(key, options, options.indexOf(document.activeElement as HTMLElement))?.focus();
    // The list would scroll by itself, too.
    if (/^(Arrow|Home|End)/.test(key)) event.preventDefault();
  };
  return (
    <View ref={view} role={'listbox' as Role} aria-label={label} onKeyDown={move}>
      {children}
    </View>
  );
}
