import { preferences } from '../platform/preferences';
import { reportError } from '../shared/error_reporter';
import { int, jsonModel, list, record, text } from '../shared/json_model';
import { AuthService } from './auth_service';

/** A sign-up that has brought nothing yet. */
class PendingSignup extends jsonModel({
  /** What it is for. */
  wish: text,
  begunAt: int,
  /** The subscriptions that the customer had before the first try. */
  formerIds: list(int),
}) {}

const readAll = list(record(() => PendingSignup));

/** What has not arrived by then never will, and the next sign-up is one of its own. */
const longestWay = 60 * 60 * 1000;

/** Remembers what the customer had before they tried to join, also when the app is closed in between. */
export class PendingSignupService {
  private readonly key = `pendingSignups_${AuthService.instance().customer?.id ?? 0}`;
  private stored: Promise<PendingSignup[]> | undefined;

  async formerIds(wish: string): Promise<readonly number[] | undefined> {
    return (await this.all()).find((each) => each.wish === wish)?.formerIds;
  }

  /** Done when a new start of the app would know of it. */
  async begin(wish: string, formerIds: number[]): Promise<void> {
    const begun = new PendingSignup({ wish, formerIds, begunAt: Date.now() });
    await this.keep([...(await this.all()), begun]);
  }

  /** No other sign-up may take the new subscription for its own. */
  async end(wish: string, newId: number | undefined): Promise<void> {
    const others = (await this.all()).filter((each) => each.wish !== wish);
    for (const { formerIds } of others) if (newId !== undefined) formerIds?.push(newId);
    await this.keep(others);
  }

  private async all(): Promise<PendingSignup[]> {
    const oldest = Date.now() - longestWay;
    const signups = await (this.stored ??= readStored(this.key));
    return signups.filter(({ begunAt = 0 }) => begunAt > oldest);
  }

  private async keep(signups: PendingSignup[]): Promise<void> {
    this.stored = Promise.resolve(signups);
    await preferences.writeText(this.key, JSON.stringify(signups)).catch(reportError);
  }
}

async function readStored(key: string): Promise<PendingSignup[]> {
  try {
    const stored = await preferences.readText(key);
    return stored === undefined ? [] : readAll(JSON.parse(stored));
  } catch (error) {
    reportError(error);
    return [];
  }
}
