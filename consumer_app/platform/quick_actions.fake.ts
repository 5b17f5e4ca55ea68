import { Listeners } from '../shared/listeners';
import type { QuickAction, QuickActions } from './quick_actions';

interface QuickActionsFake extends QuickActions {
  items: readonly QuickAction[];
  /** The quick action that launched the app. */
  launchType: string | undefined;
  use(type: string): void;
  reset(): void;
}

const listeners = new Listeners<string>();

export const quickActions: QuickActionsFake = {
  items: [],
  launchType: undefined,
  setItems(items) {
    quickActions.items = items;
  },
  onAction(listener) {
    const remove = listeners.add(listener);
    const type = quickActions.launchType;
    if (type !== undefined) queueMicrotask(() => listener(type));
    return remove;
  },
  use: (type) => listeners.notify(type),
  reset() {
    quickActions.items = [];
    quickActions.launchType = undefined;
    listeners.clear();
  },
};
