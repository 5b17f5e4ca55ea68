import type { SecureStore } from './secure_store';

interface SecureStoreFake extends SecureStore {
  readonly entries: Map<string, string>;
  /** Set to make writes and deletes fail with this error. */
  failure: Error | undefined;
  reset(): void;
}

export const secureStore: SecureStoreFake = {
  entries: new Map(),
  failure: undefined,
  async read(key) {
    return secureStore.entries.get(key);
  },
  async write(key, value) {
    if (secureStore.failure) throw secureStore.failure;
    secureStore.entries.set(key, value);
  },
  async delete(key) {
    if (secureStore.failure) throw secureStore.failure;
    secureStore.entries.delete(key);
  },
  reset() {
    secureStore.entries.clear();
    secureStore.failure = undefined;
  },
};
