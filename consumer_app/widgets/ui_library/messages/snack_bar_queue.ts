import { Listeners } from '../../../shared/listeners';

interface SnackBarOptions {
  /** The background colour. Defaults to dark grey. */
  color?: string;
  duration?: number;
  action?: { label: string; onPress: () => void };
  /** Replaces the current snack bar instead of waiting until it has closed. */
  replacesCurrent?: boolean;
}

export interface SnackBarEntry extends SnackBarOptions {
  readonly id: number;
  readonly message: string;
}

let entries: readonly SnackBarEntry[] = [];
let lastId = 0;
const listeners = new Listeners<void>();

function update(next: readonly SnackBarEntry[]): void {
  entries = next;
  listeners.notify();
}

/**
 * Shows a short message at the bottom of the screen. Unless `replacesCurrent` is set, the message waits until earlier
 * ones have closed, and is ignored if the same text is already shown or queued. Returns a function that removes the
 * message.
 */
export function showSnackBar(message: string, options: SnackBarOptions = {}): () => void {
  const { replacesCurrent = false } = options;
  const existing = replacesCurrent ? undefined : entries.find((shown) => shown.message === message);
  const entry = existing ?? { ...options, message, id: ++lastId };
  if (replacesCurrent) update([entry, ...entries.slice(1)]);
  else if (!existing) update([...entries, entry]);
  return () => snackBarQueue.remove(entry.id);
}

export const snackBarQueue = {
  current: (): SnackBarEntry | undefined => entries[0],
  subscribe: listeners.add,

  remove: (id: number) => {
    update(entries.filter((entry) => entry.id !== id));
  },
  clear: () => update([]),
};
