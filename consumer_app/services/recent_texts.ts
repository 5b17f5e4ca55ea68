import { preferences } from '../platform/preferences';
import { createCustomerGuard } from '../shared/create_customer_guard';
import { list, text } from '../shared/json_model';
import { SerialQueue } from '../shared/serial_queue';
import type { customerPreferences } from './auth/customer_preferences';

const readTexts = list(text);

/** The customer's recent searches or scans, stored on this device: latest first, without duplicates. */
export class RecentTexts {
  private readonly queue = new SerialQueue();

  constructor(
    private readonly key: (typeof customerPreferences)[keyof typeof customerPreferences],
    private readonly maxCount: number,
  ) {}

  async load(): Promise<string[]> {
    const stored = await preferences.readText(this.key);
    try {
      return stored === undefined ? [] : readTexts(JSON.parse(stored));
    } catch {
      return [];
    }
  }

  add(newText: string): Promise<string[]> {
    const added = newText.trim();
    return this.change((texts) =>
      added === ''
        ? texts
        : [added, ...texts.filter((each) => each !== added)].slice(0, this.maxCount),
    );
  }

  delete(previousText: string): Promise<string[]> {
    return this.change((texts) => texts.filter((each) => each !== previousText));
  }

  clear(): Promise<string[]> {
    return this.change(() => []);
  }

  /** Runs one change at a time, because each change edits the list that the previous one has stored. */
  private change(edit: (texts: string[]) => string[]): Promise<string[]> {
    const isSameCustomer = createCustomerGuard();
    return this.queue.run(async () => {
      const previous = await this.load();
      // The customer has signed out. Don't store the text for the next customer.
      if (!isSameCustomer()) return [];
      const texts = edit(previous);
      if (texts.length === 0) await preferences.delete(this.key);
      else if (texts !== previous) await preferences.writeText(this.key, JSON.stringify(texts));
      return texts;
    });
  }
}
