import { preferences } from '../../platform/preferences';
import { secureStore } from '../../platform/secure_store';
import { sessionEntries } from './session_entries';
import type { SessionEntry, SessionValues } from './session_entries';

/** iPhones keep the secure store of a deleted app, but not this mark, without which it counts for nothing. */
const storeMark = 'hasStoredSession';

/** Named texts in memory, mirrored entry by entry in the device's secure store. */
export class SessionStore {
  private readonly values = new Map<SessionEntry, string | undefined>();

  get(name: SessionEntry): string | undefined {
    return this.values.get(name);
  }

  /** In memory only, until they are written. */
  set(values: SessionValues): void {
    for (const [name, value] of Object.entries(values)) {
      this.values.set(name as SessionEntry, value);
    }
  }

  /** Nobody waits for the writes; the store carries them out in this order. */
  write(): void {
    preferences.writeFlag(storeMark, true).catch(printStoreError);
    for (const [name, value] of this.values) {
      if (value !== undefined) secureStore.write(name, value).catch(printStoreError);
    }
  }

  /** Ends early once another session has begun. */
  async read(isStillWanted: () => boolean): Promise<void> {
    // Whoever has just installed the app need not be the customer who deleted it.
    const isOurs = await preferences.readFlag(storeMark).catch(() => true);
    if (!isStillWanted()) return;
    if (!isOurs) this.delete(sessionEntries);
    for (const name of sessionEntries) {
      const value = await secureStore.read(name);
      if (!isStillWanted()) return;
      this.values.set(name, value);
    }
  }

  delete(names: readonly SessionEntry[]): void {
    for (const name of names) {
      secureStore.delete(name).catch(printStoreError);
      this.values.delete(name);
    }
  }
}

export function printStoreError(error: unknown): void {
  console.log('A store of the device failed', error);
}
