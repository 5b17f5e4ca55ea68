import type { Messages } from './messages';

interface MessagesFake extends Messages {
  canSend: boolean;
  /** The text of each message, with its recipient or subject. */
  readonly written: (readonly [text: string, to: string])[];
  reset(): void;
}

async function write(text: string, to: string): Promise<void> {
  if (!messages.canSend) throw new Error(`Nothing can send this to ${to}`);
  messages.written.push([text, to]);
}

export const messages: MessagesFake = {
  canSend: true,
  written: [],
  writeSms: write,
  share: write,
  reset() {
    messages.canSend = true;
    messages.written.length = 0;
  },
};
