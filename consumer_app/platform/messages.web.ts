import type { Messages } from './messages';

export const messages: Messages = {
  async writeSms() {
    throw new Error('Browsers send no SMS');
  },
  async share(text, title) {
    try {
      await navigator.share({ text, title });
    } catch (error) {
      // An `AbortError` only means that the customer has closed the share dialog.
      if (!(error instanceof DOMException && error.name === 'AbortError')) throw error;
    }
  },
};
