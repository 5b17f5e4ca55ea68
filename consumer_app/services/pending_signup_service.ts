import { preferences } from '../platform/preferences';
import { reportError } from '../shared/error_reporter';
import { flag, int, jsonModel, list, record, text } from '../shared/json_model';
import { pendingKeys } from './auth/pending_keys';
import { AuthService } from './auth_service';
import { readStoredJson } from './read_stored_json';

const longestDelay = 60 * 60 * 1000;

/** A sign-up whose thanks the customer has not read yet. */
class PendingSignup extends jsonModel({
  /** What it is for. */
  wish: text,
  /** The subscriptions that the customer had before the first try. */
  formerIds: list(int),
  /** When the latest try went out. */
  sentAt: int,
  /** For each try that can have arrived, whether it ordered a first case. */
  firstCases: list(flag),
  /** The customer has read that they have not joined, and may try again. */
  isGivenUp: flag,
  /** The subscription that came of it. */
  joinedId: int,
}) {
  /** After that it never will. A clock that was set back since only makes it longer, so that nobody joins twice. */
  get canStillArrive(): boolean {
    return (this.sentAt ?? 0) > Date.now() - longestDelay;
  }

  get canHaveArrived(): boolean {
    return Boolean(this.firstCases?.length);
  }

  /** Only when each try ordered one: nobody can tell which of them has arrived. */
  get hasFirstCase(): boolean {
    return this.canHaveArrived && !this.firstCases?.includes(false);
  }
}

const readAll = list(record(() => PendingSignup));

/** Whoever signs up to the same later wants it once more. */
const isRemembered = ({ canStillArrive, isGivenUp }: PendingSignup) => !isGivenUp || canStillArrive;

/**
 * Remembers what the customer has tried to join until they have read the thanks, also when the app is closed in
 * between. Each change is done when a new start of the app would know of it.
 */
export class PendingSignupService {
  private readonly key = pendingKeys.signups(AuthService.instance().customer?.id);
  private signups: PendingSignup[] = [];
  private reading: Promise<void> | undefined;

  async find(wish: string): Promise<PendingSignup | undefined> {
    await this.read();
    return this.signups.find((each) => each.wish === wish && isRemembered(each));
  }

  /** One of which the customer has not heard yet. */
  async findUnread(): Promise<PendingSignup | undefined> {
    await this.read();
    return this.signups.find(({ isGivenUp, sentAt }) => sentAt !== undefined && !isGivenUp);
  }

  begin(wish: string, formerIds: number[]): Promise<void> {
    const begun = new PendingSignup({ wish, formerIds });
    return this.change((signups) => [...signups.filter((each) => each.wish !== wish), begun]);
  }

  send(wish: string, hasFirstCase: boolean): Promise<void> {
    return this.changeOne(wish, (signup) => {
      signup.firstCases = [...(signup.firstCases ?? []), hasFirstCase];
      signup.sentAt = Date.now();
      signup.isGivenUp = false;
    });
  }

  /** The latest try has come to nothing. */
  refuse(wish: string): Promise<void> {
    return this.changeOne(wish, (signup) => {
      signup.firstCases?.pop();
      signup.isGivenUp = true;
    });
  }

  /** The latest try was not found in time. It can still turn up. */
  giveUp(wish: string): Promise<void> {
    return this.changeOne(wish, (signup) => {
      signup.isGivenUp = true;
    });
  }

  /** No other sign-up may take the new subscription for its own. */
  join(wish: string, joinedId: number | undefined): Promise<void> {
    return this.change((signups) => {
      for (const signup of signups) {
        if (signup.wish === wish) signup.joinedId = joinedId;
        else if (joinedId !== undefined) signup.formerIds?.push(joinedId);
      }
      return signups;
    });
  }

  /** Whoever has been thanked, and signs up to the same, wants it once more. */
  forgetJoined(wish?: string): Promise<void> {
    const isOver = (signup: PendingSignup) =>
      signup.joinedId !== undefined && (wish === undefined || signup.wish === wish);
    return this.change((signups) => signups.filter((each) => !isOver(each)));
  }

  private changeOne(wish: string, change: (signup: PendingSignup) => void): Promise<void> {
    return this.change((signups) => {
      for (const signup of signups) if (signup.wish === wish) change(signup);
      return signups;
    });
  }

  private async change(change: (signups: PendingSignup[]) => PendingSignup[]): Promise<void> {
    await this.read();
    this.signups = change(this.signups.filter(isRemembered));
    await preferences.writeText(this.key, JSON.stringify(this.signups)).catch(reportError);
  }

  private read(): Promise<void> {
    return (this.reading ??= readStoredJson(this.key, readAll).then((stored = []) => {
      this.signups = stored;
    }));
  }
}
