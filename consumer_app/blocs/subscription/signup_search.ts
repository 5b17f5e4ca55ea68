import type { CustomerSubscription } from '../../model/subscription/customer_subscription';
import { PostSubscriptionResponse } from '../../model/subscription/post_subscription_response';
import type { PendingSignupService } from '../../services/pending_signup_service';
import { SignupService } from '../../services/signup_service';
import type { Caller } from '../bloc_event_state_base';
import { pollUntil, timeLeftOf } from '../../shared/poll_until';
import { createCustomerGuard } from '../../shared/customer_guard';
import { Reservations } from './reservations';
import { fulfils, isForOnce } from './wish';

export interface Joined {
  readonly response: PostSubscriptionResponse;
  /** The new subscription, when the answer was lost and the customer's list has told of it. */
  readonly listed?: CustomerSubscription;
  /** Whether a first case was ordered with it, as far as that is known. */
  readonly hasFirstCase: boolean;
}

/**
 * What became of a sign-up. It is `unclear` while nobody can tell whether the customer has joined, and
 * `interrupted` when the session has ended: then the same sign-up is sent again after the password.
 */
export type SignupOutcome = Joined | 'failed' | 'unclear' | 'interrupted';

/** The back end can still be at work on a sign-up whose connection broke, as it can on an order. */
const maxProcessingTime = 90_000;

/** Finds sign-ups in the list of what the customer has. */
export class SignupSearch {
  /** The list of the next customer is another one. */
  private readonly isSameCustomer = createCustomerGuard();

  constructor(private readonly pending: PendingSignupService) {}

  /** Goes on until the latest try can no longer arrive. */
  async search(wish: string, caller: Caller, allowReauthCancel = true): Promise<SignupOutcome> {
    const outcome = await pollUntil<SignupOutcome>(await this.timeLeft(wish), async (isLast) => {
      if (!this.isSameCustomer()) return 'interrupted';
      const found = await this.look(wish, caller, allowReauthCancel);
      // What was sent is never sent again by itself, also not after the password.
      if (found === 'interrupted') return 'unclear';
      if (isLast && found === 'failed') await this.pending.giveUp(wish);
      return typeof found === 'object' || isLast ? found : undefined;
    });
    return outcome ?? 'unclear';
  }

  async timeLeft(wish: string): Promise<number> {
    const { isGivenUp, sentAt = 0 } = (await this.pending.find(wish)) ?? {};
    if (isGivenUp) return 0;
    return timeLeftOf(maxProcessingTime, sentAt);
  }

  /** Before the first try it notes what the customer has already. */
  async look(wish: string, caller: Caller, allowReauthCancel = true): Promise<SignupOutcome> {
    const result = await SignupService.instance().findSubscriptions(caller, allowReauthCancel);
    if (result.status === 'signedOut' || result.status === 'sessionExpired') return 'interrupted';
    if (result.status !== 'ok') return 'unclear';
    const { customerSubscriptionList: list } = result.value;
    if (list) Reservations.instance().hold(list);
    const fitting = list?.filter((each) => fulfils(wish, each)) ?? [];

    const pending = await this.pending.find(wish);
    if (pending?.sentAt === undefined) {
      const [held] = isForOnce(wish) ? fitting : [];
      if (held) return joinedBy(held, false);
      // Somebody without subscriptions may have no list of them.
      const ids = list?.flatMap(({ id }) => id ?? []) ?? [];
      await this.pending.begin(wish, ids);
      return 'failed';
    }
    // For a while after a sign-up that proves nothing.
    if (!list) return pending.canStillArrive ? 'unclear' : 'failed';
    const { formerIds = [], hasFirstCase } = pending;
    const listed = fitting.find(({ id }) => id !== undefined && !formerIds.includes(id));
    if (!listed) return 'failed';
    await this.pending.join(wish, listed.id);
    return joinedBy(listed, hasFirstCase);
  }
}

const joinedBy = (listed: CustomerSubscription, hasFirstCase: boolean): Joined => ({
  response: new PostSubscriptionResponse({ customerSubscriptionId: listed.id }),
  listed,
  hasFirstCase,
});
