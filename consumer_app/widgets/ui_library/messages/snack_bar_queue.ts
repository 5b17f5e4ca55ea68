import { Listeners } from '../../../shared/listeners';

interface SnackBarOptions {
  /** Background; dark grey unless given. */
  color?: string;
  duration?: number;
  action?: { label: string; onPress: () => void };
  /** Takes the place of the bar now shown instead of waiting for its end. */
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
 * A short message at the bottom of the screen. Several are shown one after the other, and one that
 * is shown or waiting already is not said again. What it gives takes the message back.
 */
export function showSnackBar(message: string, options: SnackBarOptions = {}): () => void {
  const { replacesCurrent = false } = options;
  const same = replacesCurrent ? undefined : entries.find((shown) => shown.message === message);
  const entry = same ?? { ...options, message, id: ++lastId };
  if (replacesCurrent) update([entry, ...entries.slice(1)]);
  else if (!same) update([...entries, entry]);
  return () => snackBarQueue.remove(entry.id);
}

export const snackBarQueue = {
  current: (): SnackBarEntry | undefined => entries[0],
  follow: listeners.add,

  remove: (id: number) => {
    update(entries.filter((entry) => entry.id !== id));
  },
  clear: () => update([]),
};
