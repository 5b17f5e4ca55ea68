import {
  WHEN_UNLOCKED_THIS_DEVICE_ONLY,
  deleteItemAsync,
  getItemAsync,
  setItemAsync,
} from 'expo-secure-store';
import { Turns } from '../shared/turns';

export interface SecureStore {
  read(key: string): Promise<string | undefined>;
  write(key: string, value: string): Promise<void>;
  delete(key: string): Promise<void>;
}

/** The session starts writes without waiting and reads back at once, so the order must hold. */
const turns = new Turns();

/** An iPhone that is set up from another one's backup signs nobody in. What was stored before follows when next written. */
const options = { keychainAccessible: WHEN_UNLOCKED_THIS_DEVICE_ONLY };

export const secureStore: SecureStore = {
  async read(key) {
    try {
      return (await turns.take(() => getItemAsync(key))) ?? undefined;
    } catch {
      // Android loses its keys after a restored backup; such an entry will never be readable.
      return undefined;
    }
  },
  write: (key, value) => turns.take(() => setItemAsync(key, value, options)),
  delete: (key) => turns.take(() => deleteItemAsync(key)),
};
