import { isAvailableAsync, sendSMSAsync } from 'expo-sms';
import { Share } from 'react-native';

/** Opens the device's own apps, in which the customer sends a message. */
export interface Messages {
  /** Opens a new SMS. Rejects if the device can't send SMS. */
  writeSms(message: string, recipient: string): Promise<void>;
  /** Lets the customer choose an app to send the text with. Rejects if the device has no such dialog. */
  share(text: string, subject: string): Promise<void>;
}

/**
 * True for errors that the app need not report. iOS itself shows that an SMS was not sent. It also refuses a second SMS
 * while the customer is still writing the first one.
 */
const wasWritten = ({ code = '' }: { code?: string }) => /_(SENDING|PENDING)$/.test(code);

export const messages: Messages = {
  async writeSms(message, recipient) {
    if (!(await isAvailableAsync())) throw new Error('This device sends no SMS');
    await sendSMSAsync([recipient], message).catch((error: { code?: string }) => {
      if (!wasWritten(error)) throw error;
    });
  },
  async share(text, subject) {
    // Android uses `title` as the subject, iOS `subject`.
    await Share.share({ message: text, title: subject }, { subject });
  },
};
