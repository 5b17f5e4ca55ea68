import { preferences } from '../platform/preferences';
import { ratingPrompt } from '../platform/rating_prompt';

const keyOf = (name: string) => `ratingPrompt_${name}`;

const dayLength = 86_400_000;
const daysAfterLater = 30;
const launchesAfterLater = 10;

/**
 * Decides when to prompt the customer for a rating in the app store. If they choose "later", the next prompt opens
 * after 30 days and 10 more launches at the earliest.
 */
export class RatingPromptService {
  private static readonly shared = new RatingPromptService();

  static instance(): RatingPromptService {
    return this.shared;
  }

  async countLaunch(): Promise<void> {
    const launches = await this.readNumber('launches');
    await preferences.writeText(keyOf('launches'), String(launches + 1));
  }

  async mayOpen(): Promise<boolean> {
    if (await preferences.readFlag(keyOf('never'))) return false;
    const [launches, neededLaunches, notBefore] = await Promise.all([
      this.readNumber('launches'),
      this.readNumber('neededLaunches'),
      this.readNumber('notBefore'),
    ]);
    return launches >= neededLaunches && Date.now() >= notBefore && ratingPrompt.isAvailable();
  }

  async open(): Promise<void> {
    await this.never();
    await ratingPrompt.request();
  }

  async later(): Promise<void> {
    const launches = await this.readNumber('launches');
    const notBefore = Date.now() + daysAfterLater * dayLength;
    await preferences.writeText(keyOf('notBefore'), String(notBefore));
    await preferences.writeText(keyOf('neededLaunches'), String(launches + launchesAfterLater));
  }

  never(): Promise<void> {
    return preferences.writeFlag(keyOf('never'), true);
  }

  private async readNumber(name: string): Promise<number> {
    return Number((await preferences.readText(keyOf(name))) ?? 0);
  }
}
