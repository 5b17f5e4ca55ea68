import { messages } from '../platform/messages';

/** Hands texts for other people to the device. Each call tells whether the device could take it. */
export class ShareService {
  private static readonly shared = new ShareService();

  static instance(): ShareService {
    return this.shared;
  }

  shareMessageViaSMS(message: string, recipient: string): Promise<boolean> {
    return isTaken('An SMS', messages.writeSms(message, recipient));
  }

  shareMessageViaSheet(text: string, subject: string): Promise<boolean> {
    return isTaken('A text to share', messages.share(text, subject));
  }
}

async function isTaken(name: string, writing: Promise<void>): Promise<boolean> {
  try {
    await writing;
    return true;
  } catch {
    // The device's own words can hold the recipient, whom no log may name.
    console.log(`${name} could not be written`);
    return false;
  }
}
