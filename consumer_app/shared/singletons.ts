import { Listeners } from './listeners';

/**
 * How long a singleton keeps its instance. `customer`: until the customer signs out, or another one signs in. `app`:
 * until the root view is unmounted.
 */
type Lifetime = 'customer' | 'app';

interface Disposable {
  dispose?(): void;
}

export interface Singleton<T> {
  (): T;
  /** Calls `callback` each time an instance is dropped, so that views can switch to the next instance. */
  onDropped(callback: () => void): () => void;
}

const dropInstances: Record<Lifetime, Set<() => void>> = { customer: new Set(), app: new Set() };

/**
 * Returns a function that creates an instance when first called, and then returns the same one. The instance is dropped
 * at the end of its lifetime, so that no customer sees data of the previous one.
 */
export function singleton<T extends object>(lifetime: Lifetime, create: () => T): Singleton<T> {
  let instance: T | undefined;
  const listeners = new Listeners<void>();

  dropInstances[lifetime].add(() => {
    if (!instance) return;
    (instance as Disposable).dispose?.();
    instance = undefined;
    listeners.notify();
  });

  const access = () => (instance ??= create());
  return Object.assign(access, { onDropped: listeners.add });
}

export function endLifetime(lifetime: Lifetime): void {
  for (const drop of dropInstances[lifetime]) drop();
}
