import { preferences } from '../platform/preferences';
import { reportError } from '../shared/error_reporter';
import { flag, int, jsonModel, list, record, text } from '../shared/json_model';
import { pendingKeys } from './auth/pending_keys';
import { AuthService } from './auth_service';
import { readStoredJson } from './read_stored_json';

const maxDelay = 60 * 60 * 1000;

/** A sign-up whose confirmation the customer hasn't seen yet. */
class PendingSignup extends jsonModel({
  /** Identifies the offer and the product that the customer signs up for (see `signupKeyOf`). */
  wish: text,
  /**
   * The ids of subscriptions that this sign-up can't have created: those from before the first attempt, and those of
   * other sign-ups.
   */
  formerIds: list(int),
  /** When the latest attempt was sent. */
  sentAt: int,
  /** One value for each attempt that may have reached the back end: true if the attempt also ordered a first case. */
  firstCases: list(flag),
  /**
   * Set if the latest attempt was refused, or if its subscription didn't appear in time. The customer may try again.
   */
  isGivenUp: flag,
  /** The id of the new subscription. */
  joinedId: int,
}) {
  /**
   * True for an hour after the latest attempt was sent, while it can still reach the back end. If the phone's clock was
   * set back, this stays true for too long, which is better than joining twice.
   */
  get canStillArrive(): boolean {
    return (this.sentAt ?? 0) > Date.now() - maxDelay;
  }

  get canHaveArrived(): boolean {
    return Boolean(this.firstCases?.length);
  }

  /** True only if every attempt ordered a first case, since the app can't tell which of them has succeeded. */
  get hasFirstCase(): boolean {
    return this.canHaveArrived && !this.firstCases?.includes(false);
  }
}

const readAll = list(record(() => PendingSignup));

/** False for a failed sign-up that can no longer reach the back end. The next attempt then counts as a new sign-up. */
const isRemembered = ({ canStillArrive, isGivenUp }: PendingSignup) => !isGivenUp || canStillArrive;

/**
 * Stores the customer's sign-ups until they have seen the confirmation, even if the app is closed. Methods that change
 * a sign-up resolve once the sign-up is stored on the device.
 */
export class PendingSignupService {
  private readonly key = pendingKeys.signups(AuthService.instance().customer?.id);
  private signups: PendingSignup[] = [];
  private loading: Promise<void> | undefined;

  async find(signupKey: string): Promise<PendingSignup | undefined> {
    await this.read();
    return this.signups.find((each) => each.wish === signupKey && isRemembered(each));
  }

  /** Returns a sign-up whose result the customer hasn't seen yet. */
  async findUnread(): Promise<PendingSignup | undefined> {
    await this.read();
    return this.signups.find(({ isGivenUp, sentAt }) => sentAt !== undefined && !isGivenUp);
  }

  begin(signupKey: string, formerIds: number[]): Promise<void> {
    const signup = new PendingSignup({ wish: signupKey, formerIds });
    return this.change((signups) => [...signups.filter((each) => each.wish !== signupKey), signup]);
  }

  send(signupKey: string, hasFirstCase: boolean): Promise<void> {
    return this.changeOne(signupKey, (signup) => {
      signup.firstCases = [...(signup.firstCases ?? []), hasFirstCase];
      signup.sentAt = Date.now();
      signup.isGivenUp = false;
    });
  }

  /** Records that the back end has refused the latest attempt, for example because the session has expired. */
  refuse(signupKey: string): Promise<void> {
    return this.changeOne(signupKey, (signup) => {
      signup.firstCases?.pop();
      signup.isGivenUp = true;
    });
  }

  /**
   * Records that the new subscription did not appear among the customer's subscriptions in time. The latest attempt may
   * still reach the back end.
   */
  markNotFound(signupKey: string): Promise<void> {
    return this.changeOne(signupKey, (signup) => {
      signup.isGivenUp = true;
    });
  }

  /**
   * Stores the id of the subscription that this sign-up has created. Other sign-ups then don't take that subscription
   * for their own result.
   */
  join(signupKey: string, joinedId: number | undefined): Promise<void> {
    return this.change((signups) => {
      for (const signup of signups) {
        if (signup.wish === signupKey) signup.joinedId = joinedId;
        else if (joinedId !== undefined) signup.formerIds?.push(joinedId);
      }
      return signups;
    });
  }

  /**
   * Deletes the successful sign-up with this key. Without a key, deletes all successful sign-ups. Call this once the
   * customer has seen the confirmation, so that joining again counts as a new sign-up.
   */
  forgetJoined(signupKey?: string): Promise<void> {
    const isJoined = (signup: PendingSignup) =>
      signup.joinedId !== undefined && (signupKey === undefined || signup.wish === signupKey);
    return this.change((signups) => signups.filter((each) => !isJoined(each)));
  }

  private changeOne(signupKey: string, change: (signup: PendingSignup) => void): Promise<void> {
    return this.change((signups) => {
      for (const signup of signups) if (signup.wish === signupKey) change(signup);
      return signups;
    });
  }

  private async change(change: (signups: PendingSignup[]) => PendingSignup[]): Promise<void> {
    await this.read();
    this.signups = change(this.signups.filter(isRemembered));
    await preferences.writeText(this.key, JSON.stringify(this.signups)).catch(reportError);
  }

  private read(): Promise<void> {
    return (this.loading ??= readStoredJson(this.key, readAll).then((stored = []) => {
      this.signups = stored;
    }));
  }
}
