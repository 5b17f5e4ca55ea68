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
 * The browser's "Back" can restore the page from memory, with a customer who has signed out since. Reloads such a page.
 */
window.addEventListener('pageshow', ({ persisted }) => {
  if (!persisted || [...memory].every(([key, value]) => readSessionStorage(key) === value)) return;
  document.documentElement.hidden = true;
  window.location.reload();
});
