import { Listeners } from './listeners';

/** `customer`: until another customer uses the app. `app`: until the root view is mounted anew. */
type Lifetime = 'customer' | 'app';

interface Disposable {
  dispose?(): void;
}

export interface Singleton<T> {
  (): T;
  /** Tells when the instance was dropped, so that mounted views can move to its successor. */
  follow(onEnd: () => void): () => void;
}

const dropInstances: Record<Lifetime, Set<() => void>> = { customer: new Set(), app: new Set() };

export function singleton<T extends object>(lifetime: Lifetime, create: () => T): Singleton<T> {
  let instance: T | undefined;
  const followers = new Listeners<void>();

  dropInstances[lifetime].add(() => {
    if (!instance) return;
    (instance as Disposable).dispose?.();
    instance = undefined;
    followers.notify();
  });

  const access = () => (instance ??= create());
  return Object.assign(access, { follow: followers.add });
}

export function endLifetime(lifetime: Lifetime): void {
  for (const drop of dropInstances[lifetime]) drop();
}
