import { preferences } from '../../platform/preferences';
import { secureStore } from '../../platform/secure_store';
import { sessionEntries } from './session_entries';
import type { SessionEntry, SessionValues } from './session_entries';

/**
 * The key of a preference that is set when the app stores a session. iPhones delete the preferences together with the
 * app, but keep the secure store. So a stored session without this preference is from an earlier installation.
 */
const hasStoredSessionKey = 'hasStoredSession';

/** Holds the session's entries in memory, and stores them in the device's secure store. */
export class SessionStore {
  private readonly values = new Map<SessionEntry, string | undefined>();

  get(name: SessionEntry): string | undefined {
    return this.values.get(name);
  }

  /** Changes entries in memory only. Call `write` to store them. */
  set(values: SessionValues): void {
    for (const [name, value] of Object.entries(values)) {
      this.values.set(name as SessionEntry, value);
    }
  }

  /** Stores all entries in the background. Later reads wait for these writes. */
  write(): void {
    preferences.writeFlag(hasStoredSessionKey, true).catch(printStoreError);
    for (const [name, value] of this.values) {
      if (value !== undefined) secureStore.write(name, value).catch(printStoreError);
    }
  }

  /**
   * Loads all entries from the device. Stops if `isCurrent` returns false: the session has ended, and the next
   * session's entries must not be overwritten.
   */
  async read(isCurrent: () => boolean): Promise<void> {
    // After a reinstallation, delete the stored session: another person may be using the phone now.
    const isFromThisInstallation = await preferences
      .readFlag(hasStoredSessionKey)
      .catch(() => true);
    if (!isCurrent()) return;
    if (!isFromThisInstallation) this.delete(sessionEntries);
    for (const name of sessionEntries) {
      const value = await secureStore.read(name);
      if (!isCurrent()) return;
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
  console.log('The storage of the device failed', error);
}
