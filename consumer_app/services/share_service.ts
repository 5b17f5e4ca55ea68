import { messages } from '../platform/messages';

/**
 * Opens another app of the device, such as the one for SMS, to send a text to other people. Each method returns false
 * if the device can't do that.
 */
export class ShareService {
  private static readonly shared = new ShareService();

  static instance(): ShareService {
    return this.shared;
  }

  shareMessageViaSMS(message: string, recipient: string): Promise<boolean> {
    return hasOpened('An SMS', messages.writeSms(message, recipient));
  }

  shareMessageViaSheet(text: string, subject: string): Promise<boolean> {
    return hasOpened('A text to share', messages.share(text, subject));
  }
}

async function hasOpened(name: string, writing: Promise<void>): Promise<boolean> {
  try {
    await writing;
    return true;
  } catch {
    // Don't log the error, which may contain the recipient's phone number.
    console.log(`${name} could not be written`);
    return false;
  }
}
