import { createContext, useCallback, useContext, useState, useSyncExternalStore } from 'react';
import type { ReactNode } from 'react';
import type { Singleton } from './singletons';

type Unsubscribe = () => void;

interface ProviderRef {
  /** Returns another provider's current value. */
  read<T>(provider: Provider<T>): T;
  /** Returns another provider's value. When that value changes, the value of this provider is recreated, too. */
  watch<T>(provider: Provider<T>): T;
  /**
   * Subscribes to a source outside the container. Each time the source calls `onChange`, this provider's value is
   * recreated.
   */
  subscribe(addListener: (onChange: () => void) => Unsubscribe): void;
}

export interface Provider<T> {
  readonly isPermanent: boolean;
  readonly create: (ref: ProviderRef) => T;
}

interface Override {
  readonly provider: Provider<unknown>;
  readonly create: () => unknown;
}

/** Declares a value that is created when first needed, and kept even if no view watches it any more. */
export const permanentProvider = <T,>(create: (ref: ProviderRef) => T): Provider<T> => ({
  isPermanent: true,
  create,
});

/** Declares a value that is created when first needed, and dropped when the last view that watches it has unmounted. */
export const autoDisposedProvider = <T,>(create: (ref: ProviderRef) => T): Provider<T> => ({
  isPermanent: false,
  create,
});

export const singletonProvider = <T,>(instance: Singleton<T>): Provider<T> =>
  permanentProvider((ref) => {
    ref.subscribe((onChange) => instance.onDropped(onChange));
    return instance();
  });

export const override = <T,>(provider: Provider<T>, create: () => T): Override => ({
  provider,
  create,
});

interface Entry {
  value: unknown;
  readonly watchers: Set<() => void>;
  subscriptions: Unsubscribe[];
}

/**
 * Creates the values that views share, such as blocs. Notifies the views when a value is replaced. To override a value,
 * such as in a test, wrap the views in a `ProviderScope`.
 */
export class ProviderContainer {
  private readonly entries = new Map<Provider<unknown>, Entry>();

  constructor(
    private readonly overrides: readonly Override[] = [],
    private readonly parent?: ProviderContainer,
  ) {}

  read<T>(provider: Provider<T>): T {
    const owner = this.ownerOf(provider);
    return (owner.entries.get(provider) ?? owner.createEntry(provider)).value as T;
  }

  subscribe(provider: Provider<unknown>, onChange: () => void): Unsubscribe {
    const owner = this.ownerOf(provider);
    const entry = owner.entries.get(provider) ?? owner.createEntry(provider);
    entry.watchers.add(onChange);
    return () => {
      entry.watchers.delete(onChange);
      // Don't drop the value at once: React can unsubscribe a view and immediately resubscribe it.
      if (!provider.isPermanent) queueMicrotask(() => owner.dropIfUnwatched(provider, entry));
    };
  }

  /** Recreates the value, and notifies the views that watch it. */
  refresh<T>(provider: Provider<T>): T {
    const owner = this.ownerOf(provider);
    owner.recreate(provider);
    return owner.read(provider);
  }

  private ownerOf(provider: Provider<unknown>): ProviderContainer {
    const isOwn = !this.parent || this.overrides.some((entry) => entry.provider === provider);
    return isOwn ? this : this.parent!.ownerOf(provider);
  }

  private createEntry(provider: Provider<unknown>): Entry {
    const entry: Entry = { value: undefined, watchers: new Set(), subscriptions: [] };
    entry.value = this.createValue(provider, entry);
    this.entries.set(provider, entry);
    return entry;
  }

  private createValue(provider: Provider<unknown>, entry: Entry): unknown {
    const replacement = this.overrides.find((candidate) => candidate.provider === provider);
    if (replacement) return replacement.create();
    const recreate = () => this.recreate(provider);
    return provider.create({
      read: (other) => this.read(other),
      watch: (other) => {
        entry.subscriptions.push(this.subscribe(other, recreate));
        return this.read(other);
      },
      subscribe: (addListener) => void entry.subscriptions.push(addListener(recreate)),
    });
  }

  private recreate(provider: Provider<unknown>): void {
    const entry = this.entries.get(provider);
    if (!entry) return;
    const previousSubscriptions = entry.subscriptions;
    entry.subscriptions = [];
    entry.value = this.createValue(provider, entry);
    for (const unsubscribe of previousSubscriptions) unsubscribe();
    for (const onChange of [...entry.watchers]) onChange();
  }

  private dropIfUnwatched(provider: Provider<unknown>, entry: Entry): void {
    if (entry.watchers.size > 0 || this.entries.get(provider) !== entry) return;
    this.entries.delete(provider);
    for (const unsubscribe of entry.subscriptions) unsubscribe();
  }
}

const ContainerContext = createContext(new ProviderContainer());

export function ProviderScope({
  overrides,
  container,
  children,
}: {
  overrides?: readonly Override[];
  container?: ProviderContainer;
  children: ReactNode;
}) {
  const parent = useContext(ContainerContext);
  const [ownContainer] = useState(() => container ?? new ProviderContainer(overrides, parent));
  return <ContainerContext value={ownContainer}>{children}</ContainerContext>;
}

export const useContainer = (): ProviderContainer => useContext(ContainerContext);

export function useProvider<T>(provider: Provider<T>): T {
  const container = useContainer();
  const subscribe = useCallback(
    (onChange: () => void) => container.subscribe(provider, onChange),
    [container, provider],
  );
  const read = () => container.read(provider);
  return useSyncExternalStore(subscribe, read, read);
}
