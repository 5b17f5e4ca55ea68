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
const listeners = new Set<() => void>();

function update(next: readonly SnackBarEntry[]): void {
  entries = next;
  for (const listener of listeners) listener();
}

/**
 * A short message at the bottom of the screen. Several are shown one after the other, and one that
 * is shown or waiting already is not said again.
 */
export function showSnackBar(message: string, options: SnackBarOptions = {}): void {
  if (!options.replacesCurrent && entries.some((entry) => entry.message === message)) return;
  const entry = { ...options, message, id: ++lastId };
  const waiting = options.replacesCurrent ? entries.slice(1) : entries;
  update(options.replacesCurrent ? [entry, ...waiting] : [...waiting, entry]);
}

export const snackBarQueue = {
  current: (): SnackBarEntry | undefined => entries[0],

  follow: (listener: () => void) => {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  },

  remove: (id: number) => {
    update(entries.filter((entry) => entry.id !== id));
  },
};
