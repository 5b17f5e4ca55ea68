import type { Preferences } from './preferences';

interface PreferencesFake extends Preferences {
  /** The stored preferences by key. Booleans are stored as "true" and "false". */
  readonly entries: Map<string, string>;
  reset(): void;
}

export const preferences: PreferencesFake = {
  entries: new Map(),
  async readText(key) {
    return preferences.entries.get(key);
  },
  async writeText(key, text) {
    preferences.entries.set(key, text);
  },
  async readFlag(key) {
    const text = preferences.entries.get(key);
    return text === undefined ? undefined : text === 'true';
  },
  async writeFlag(key, flag) {
    preferences.entries.set(key, String(flag));
  },
  async delete(key) {
    preferences.entries.delete(key);
  },
  async deleteAll(prefixes) {
    for (const key of [...preferences.entries.keys()]) {
      if (prefixes.some((prefix) => key.startsWith(prefix))) await preferences.delete(key);
    }
  },
  reset() {
    preferences.entries.clear();
  },
};
