import { setStringAsync } from 'expo-clipboard';

export interface Clipboard {
  /** Returns false if the text could not be copied. */
  copy(text: string): Promise<boolean>;
}

export const clipboard: Clipboard = {
  async copy(text) {
    try {
      return await setStringAsync(text);
    } catch {
      // Some browsers don't let pages write to the clipboard.
      return false;
    }
  },
};
