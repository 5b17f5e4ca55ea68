import {
  WHEN_UNLOCKED_THIS_DEVICE_ONLY,
  deleteItemAsync,
  getItemAsync,
  setItemAsync,
} from 'expo-secure-store';
import { SerialQueue } from '../shared/serial_queue';

export interface SecureStore {
  read(key: string): Promise<string | undefined>;
  write(key: string, value: string): Promise<void>;
  delete(key: string): Promise<void>;
}

/**
 * Runs operations in the order of their calls. The session needs this: it reads entries without waiting for its earlier
 * writes.
 */
const queue = new SerialQueue();

/**
 * Prevents iOS from restoring entries on another phone: a phone set up from this phone's backup must not be signed in.
 * Existing entries are protected once they are written again.
 */
const options = { keychainAccessible: WHEN_UNLOCKED_THIS_DEVICE_ONLY };

export const secureStore: SecureStore = {
  async read(key) {
    try {
      return (await queue.run(() => getItemAsync(key))) ?? undefined;
    } catch {
      // Android can lose the key that decrypts the entry. Such an entry can never be read again.
      return undefined;
    }
  },
  write: (key, value) => queue.run(() => setItemAsync(key, value, options)),
  delete: (key) => queue.run(() => deleteItemAsync(key)),
};
