import {
  WHEN_UNLOCKED_THIS_DEVICE_ONLY,
  deleteItemAsync,
  getItemAsync,
  setItemAsync,
} from 'expo-secure-store';

export interface SecureStore {
  read(key: string): Promise<string | undefined>;
  write(key: string, value: string): Promise<void>;
  delete(key: string): Promise<void>;
}

let last: Promise<unknown> = Promise.resolve();

/** The session starts writes without waiting and reads back at once, so the order must hold. */
function inOrder<T>(operation: () => Promise<T>): Promise<T> {
  const result = last.then(operation);
  last = result.catch(() => undefined);
  return result;
}

/** An iPhone that is set up from another one's backup signs nobody in. What was stored before follows when next written. */
const options = { keychainAccessible: WHEN_UNLOCKED_THIS_DEVICE_ONLY };

export const secureStore: SecureStore = {
  async read(key) {
    try {
      return (await inOrder(() => getItemAsync(key))) ?? undefined;
    } catch {
      // Android loses its keys after a restored backup; such an entry will never be readable.
      return undefined;
    }
  },
  write: (key, value) => inOrder(() => setItemAsync(key, value, options)),
  delete: (key) => inOrder(() => deleteItemAsync(key)),
};
