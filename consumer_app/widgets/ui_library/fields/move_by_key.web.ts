import type { KeyDownEvent } from 'react-native';

/** Returns the option to focus when the customer presses `key` on the option at `index`. */
function optionAfterKey(key: string, choices: readonly HTMLElement[], index: number) {
  if (key === 'ArrowDown' || key === 'ArrowRight') return choices[index + 1];
  if (key === 'ArrowUp' || key === 'ArrowLeft') return choices[index - 1];
  if (key === 'Home') return choices[0];
  if (key === 'End') return choices.at(-1);
  // If the customer types a letter, focus the next option that begins with this letter.
  const others = [...choices.slice(index + 1), ...choices.slice(0, index)];
  return others.find(({ textContent }) => textContent[0]?.toLowerCase() === key.toLowerCase());
}

/**
 * Returns a key handler for a list whose options have the given role. Arrow keys, Home, End and letters move the focus
 * to another option. They don't select it, because that could send a request or close the list.
 */
export const moveByKey = (role: 'option' | 'radio') => (event: KeyDownEvent) => {
  const { altKey, ctrlKey, key, metaKey } = event.nativeEvent as unknown as KeyboardEvent;
  if (altKey || ctrlKey || metaKey) return;
  const list = event.currentTarget as unknown as HTMLElement;
  const choices = [...list.querySelectorAll<HTMLElement>(`[role=${role}]`)];
  const index = choices.indexOf(document.activeElement as HTMLElement);
  if (index < 0) return;
  optionAfterKey(key, choices, index)?.focus();
  // Prevents the browser from scrolling the list as well.
  if (/^(Arrow|Home|End)/.test(key)) event.preventDefault();
};
