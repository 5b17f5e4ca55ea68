import type { KeyDownEvent } from 'react-native';

/** Where a key leads from the choice at `place`. */
function toggleFor(key: string, choices: readonly HTMLElement[], place: number) {
  if (key === 'ArrowDown' || key === 'ArrowRight') return choices[place + 1];
  if (key === 'ArrowUp' || key === 'ArrowLeft') return choices[place - 1];
  if (key === 'Home') return choices[0];
  if (key === 'End') return choices.at(-1);
  // A letter leads to the next choice that begins with it.
  const others = [...choices.slice(place + 1), ...choices.slice(0, place)];
  return others.find(({ textContent }) => textContent[0]?.toLowerCase() === key.toLowerCase());
}

/**
 * For a list of choices that have this role: the keyboard moves as in the browser's own lists. It chooses
 * nothing on its way, since a choice can send a request or close the list.
 */
export const moveByKey = (role: 'option' | 'radio') => (event: KeyDownEvent) => {
  const { altKey, ctrlKey, key, metaKey } = event.nativeEvent as unknown as KeyboardEvent;
  if (altKey || ctrlKey || metaKey) return;
  const list = event.currentTarget as unknown as HTMLElement;
  const choices = [...list.querySelectorAll<HTMLElement>(`[role=${role}]`)];
  const place = choices.indexOf(document.activeElement as HTMLElement);
  if (place < 0) return;
  toggleFor(key, choices, place)?.focus();
  // The list would scroll by itself, too.
  if (/^(Arrow|Home|End)/.test(key)) event.preventDefault();
};
