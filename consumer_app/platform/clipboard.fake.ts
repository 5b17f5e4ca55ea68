import type { Clipboard } from './clipboard';

export const clipboard: Clipboard & { text: string; accepts: boolean; reset(): void } = {
  text: '',
  accepts: true,
  async copy(text) {
    if (clipboard.accepts) clipboard.text = text;
    return clipboard.accepts;
  },
  reset() {
    clipboard.text = '';
    clipboard.accepts = true;
  },
};
