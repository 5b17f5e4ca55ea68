import type { CustomerSubscription } from '../../model/subscription/customer_subscription';
import { PostSubscriptionResponse } from '../../model/subscription/post_subscription_response';
import type { PendingSignupService } from '../../services/pending_signup_service';
import { SignupService } from '../../services/signup_service';
import type { Caller } from '../bloc_event_state_base';
import { pollUntil, timeLeftOf } from '../../shared/poll_until';
import { createCustomerGuard } from '../../shared/create_customer_guard';
import { Reservations } from './reservations';
import { matchesSignup, isReservationKey } from './signup_key';

export interface JoinedSubscription {
  readonly response: PostSubscriptionResponse;
  /** Set if the sign-up was found in the customer's list of subscriptions, for example after a lost response. */
  readonly listed?: CustomerSubscription;
  /** True if the sign-up has also ordered a first case. False if it hasn't, or if that is unknown. */
  readonly hasFirstCase: boolean;
}

/**
 * The result of a sign-up. `unknown`: the sign-up may have succeeded. `interrupted`: the session has expired, or the
 * customer has signed out.
 */
export type SignupOutcome = JoinedSubscription | 'failed' | 'unknown' | 'interrupted';

/** How long the back end can take to process a sign-up, in milliseconds, counted from when the sign-up was sent. */
const maxProcessingTime = 90_000;

/** Finds sign-ups whose response was lost, in the customer's list of subscriptions. */
export class SignupSearch {
  /**
   * Returns false if the customer has signed out. End the search then: the back end could return another customer's
   * subscriptions.
   */
  private readonly isSameCustomer = createCustomerGuard();

  constructor(private readonly pending: PendingSignupService) {}

  /**
   * Polls the customer's list of subscriptions until the sign-up appears there. Stops `maxProcessingTime` after the
   * sign-up was sent.
   */
  async search(
    signupKey: string,
    caller: Caller,
    allowReauthCancel = true,
  ): Promise<SignupOutcome> {
    const outcome = await pollUntil<SignupOutcome>(
      await this.timeLeft(signupKey),
      async (isLast) => {
        if (!this.isSameCustomer()) return 'interrupted';
        const found = await this.findOutcome(signupKey, caller, allowReauthCancel);
        // The session has ended. Return `unknown`: only then does `Signups.check` resume the search after the password
        // prompt.
        if (found === 'interrupted') return 'unknown';
        if (isLast && found === 'failed') await this.pending.markNotFound(signupKey);
        return typeof found === 'object' || isLast ? found : undefined;
      },
    );
    return outcome ?? 'unknown';
  }

  async timeLeft(signupKey: string): Promise<number> {
    const { isGivenUp, sentAt = 0 } = (await this.pending.find(signupKey)) ?? {};
    if (isGivenUp) return 0;
    return timeLeftOf(maxProcessingTime, sentAt);
  }

  /**
   * Checks once whether the sign-up is in the customer's list of subscriptions. Before the first attempt, stores the
   * ids of the current subscriptions, so that a new one can be recognised later.
   */
  async findOutcome(
    signupKey: string,
    caller: Caller,
    allowReauthCancel = true,
  ): Promise<SignupOutcome> {
    const result = await SignupService.instance().findSubscriptions(caller, allowReauthCancel);
    if (result.status === 'sessionEnded' || result.status === 'sessionExpired')
      return 'interrupted';
    if (result.status !== 'ok') return 'unknown';
    const { customerSubscriptionList: list } = result.value;
    if (list) Reservations.instance().updateFrom(list);
    const matching = list?.filter((each) => matchesSignup(signupKey, each)) ?? [];

    const pending = await this.pending.find(signupKey);
    if (pending?.sentAt === undefined) {
      // Customers can reserve each product only once. If the reservation already exists, don't send the sign-up.
      const [reservation] = isReservationKey(signupKey) ? matching : [];
      if (reservation) return joinedBy(reservation, false);
      // A missing list counts as empty: the back end can omit it for customers without subscriptions.
      const ids = list?.flatMap(({ id }) => id ?? []) ?? [];
      await this.pending.begin(signupKey, ids);
      return 'failed';
    }
    // The list can be missing because the customer has no subscriptions, but also after an error. So return `failed`
    // only if the sign-up can no longer reach the back end.
    if (!list) return pending.canStillArrive ? 'unknown' : 'failed';
    const { formerIds = [], hasFirstCase } = pending;
    const listed = matching.find(({ id }) => id !== undefined && !formerIds.includes(id));
    if (!listed) return 'failed';
    await this.pending.join(signupKey, listed.id);
    return joinedBy(listed, hasFirstCase);
  }
}

const joinedBy = (listed: CustomerSubscription, hasFirstCase: boolean): JoinedSubscription => ({
  response: new PostSubscriptionResponse({ customerSubscriptionId: listed.id }),
  listed,
  hasFirstCase,
});
