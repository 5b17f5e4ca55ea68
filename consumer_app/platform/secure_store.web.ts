import type { SecureStore } from './secure_store';

const prefix = 'secure_store.';
const memory = new Map<string, string>();

function storedText(key: string): string | undefined {
  try {
    return sessionStorage.getItem(prefix + key) ?? undefined;
  } catch {
    return undefined;
  }
}

/** A browser has no secure store: the entries survive a reload, but not the tab. */
export const secureStore: SecureStore = {
  async read(key) {
    return memory.get(key) ?? storedText(key);
  },
  async write(key, value) {
    memory.set(key, value);
    sessionStorage.setItem(prefix + key, value);
  },
  async delete(key) {
    memory.delete(key);
    sessionStorage.removeItem(prefix + key);
  },
};

/** "Back" can show a page again as it was left, with somebody who has signed out since. That one begins anew. */
window.addEventListener('pageshow', ({ persisted }) => {
  if (!persisted || [...memory].every(([key, value]) => storedText(key) === value)) return;
  document.documentElement.hidden = true;
  window.location.reload();
});
