import type { AppLifecycle } from './app_lifecycle';
import { Listeners } from '../shared/listeners';

interface AppLifecycleFake extends AppLifecycle {
  resume(): void;
  suspend(): void;
  reset(): void;
}

const listeners = new Listeners<'onResume' | 'onSuspend'>();

export const appLifecycle: AppLifecycleFake = {
  listen: (callbacks) => listeners.add((name) => callbacks[name]()),
  resume: () => listeners.notify('onResume'),
  suspend: () => listeners.notify('onSuspend'),
  reset: () => listeners.clear(),
};
