import { isAvailableAsync, sendSMSAsync } from 'expo-sms';
import { Share } from 'react-native';

/** What the customer writes to others with their own device. */
export interface Messages {
  /** Opens a new SMS. Fails where there is no way to send one. */
  writeSms(message: string, recipient: string): Promise<void>;
  /** Lets the customer choose an app for the text. Fails where there is no choice. */
  share(text: string, subject: string): Promise<void>;
}

/** iPhones say themselves that a message has not gone out, and take no other one while the customer still writes it. */
const wasWritten = ({ code = '' }: { code?: string }) => /_(SENDING|PENDING)$/.test(code);

export const messages: Messages = {
  async writeSms(message, recipient) {
    if (!(await isAvailableAsync())) throw new Error('This device sends no SMS');
    await sendSMSAsync([recipient], message).catch((error: { code?: string }) => {
      if (!wasWritten(error)) throw error;
    });
  },
  async share(text, subject) {
    // Each system knows the subject by a name of its own.
    await Share.share({ message: text, title: subject }, { subject });
  },
};
