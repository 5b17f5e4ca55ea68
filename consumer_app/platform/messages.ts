import { isAvailableAsync, sendSMSAsync } from 'expo-sms';
import { Share } from 'react-native';

/** Opens a new SMS or the share dialog, in which the customer sends the message. */
export interface Messages {
  /** Opens a new SMS. Rejects if the device can't send SMS. */
  writeSms(message: string, recipient: string): Promise<void>;
  /**
   * Opens the device's share dialog, in which the customer chooses an app to send the text with. Rejects if the device
   * has no share dialog.
   */
  share(text: string, subject: string): Promise<void>;
}

/**
 * True for two errors on iPhones that need no message from the app. iOS has already shown that the SMS wasn't sent, or
 * it still shows another SMS.
 */
const needsNoReport = ({ code = '' }: { code?: string }) => /_(SENDING|PENDING)$/.test(code);

export const messages: Messages = {
  async writeSms(message, recipient) {
    if (!(await isAvailableAsync())) throw new Error('This device sends no SMS');
    await sendSMSAsync([recipient], message).catch((error: { code?: string }) => {
      if (!needsNoReport(error)) throw error;
    });
  },
  async share(text, subject) {
    // Android uses `title` as the subject, iOS `subject`.
    await Share.share({ message: text, title: subject }, { subject });
  },
};
