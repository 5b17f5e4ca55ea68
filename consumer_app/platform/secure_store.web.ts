import type { SecureStore } from './secure_store';

const prefix = 'secure_store.';
const memory = new Map<string, string>();

function readSessionStorage(key: string): string | undefined {
  try {
    return sessionStorage.getItem(prefix + key) ?? undefined;
  } catch {
    return undefined;
  }
}

/**
 * Uses the browser's session storage, since browsers have no secure store. Entries survive a reload of the page, but
 * not the closing of its tab.
 */
export const secureStore: SecureStore = {
  async read(key) {
    return memory.get(key) ?? readSessionStorage(key);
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

/**
 * Reloads a page that the browser's "Back" button has restored from memory, if the session has changed since. The page
 * could show the data of a customer who has signed out.
 */
window.addEventListener('pageshow', ({ persisted }) => {
  if (!persisted || [...memory].every(([key, value]) => readSessionStorage(key) === value)) return;
  document.documentElement.hidden = true;
  window.location.reload();
});
