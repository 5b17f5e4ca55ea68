import { setStringAsync } from 'expo-clipboard';

export interface Clipboard {
  /** Whether the text can be pasted now. */
  copy(text: string): Promise<boolean>;
}

export const clipboard: Clipboard = {
  async copy(text) {
    try {
      return await setStringAsync(text);
    } catch {
      // Some browsers do not allow it.
      return false;
    }
  },
};
