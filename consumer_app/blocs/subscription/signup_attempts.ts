import type { CustomerSubscription } from '../../model/subscription/customer_subscription';
import { PostSubscriptionResponse } from '../../model/subscription/post_subscription_response';
import { PendingSignupService } from '../../services/pending_signup_service';
import { SignupService } from '../../services/signup_service';
import { singleton } from '../../shared/singletons';
import type { Caller } from '../bloc_event_state_base';
import type { SubscriptionEventPostSubscription } from '../events/bloc_signup_event';
import { signupBody } from './signup_body';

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
const longestWay = 90_000;
const shortestPause = 1_000;
const longestPause = 8_000;

type Signup = SubscriptionEventPostSubscription;

/** What somebody signs up to. It begins with the id of the offer. */
const wishOf = ({ offerId, values: { productFamilyId, productId, subscriptionProduct } }: Signup) =>
  [offerId, productFamilyId ?? subscriptionProduct?.productIdentifier, productId].join('/');

/**
 * Lets a customer join once, whatever becomes of the answers. A subscription that they did not have before
 * the first try came by it, so nothing is sent before that is known, or while such a subscription is there.
 */
export class SignupAttempts {
  static readonly instance = singleton('customer', () => new SignupAttempts());

  private readonly pending = new PendingSignupService();
  private latest: Promise<unknown> = Promise.resolve();
  private readonly onTheirWay = new Map<string, Promise<SignupOutcome | 'lost'>>();
  private hasEnded = false;

  /** From now on the list is that of another customer. */
  dispose(): void {
    this.hasEnded = true;
  }

  /**
   * Whoever asks again while the same is on its way, perhaps on another page, wants it no second time. It is
   * `lost` when a try got no answer and can still arrive: then `search` finds out.
   */
  join(event: Signup, caller: Caller, onSent: () => void): Promise<SignupOutcome | 'lost'> {
    const wish = wishOf(event);
    const joining =
      this.onTheirWay.get(wish) ??
      this.oneByOne(() => this.send(event, caller, onSent)).finally(() => {
        this.onTheirWay.delete(wish);
      });
    this.onTheirWay.set(wish, joining);
    return joining;
  }

  /** Looks for a sign-up without sending it again, until it can no longer arrive. */
  search(event: Signup, caller: Caller): Promise<SignupOutcome> {
    return this.searchFor(wishOf(event), caller);
  }

  /** Finds what the customer has joined without reading so. Nobody waits for it, so it asks for no password. */
  async searchUnread(caller: Caller): Promise<Joined | undefined> {
    await this.latest;
    const { wish } = (await this.pending.findUnread()) ?? {};
    const outcome = wish === undefined ? undefined : await this.searchFor(wish, caller, false);
    return typeof outcome === 'object' ? outcome : undefined;
  }

  /** Once the customer has read the thanks. Until then, whoever signs up to the same is thanked instead. */
  endJoined(): Promise<void> {
    return this.pending.forgetJoined();
  }

  private async searchFor(
    wish: string,
    caller: Caller,
    allowReauthCancel = true,
  ): Promise<SignupOutcome> {
    const timeLeft = await this.timeLeft(wish);
    const end = Date.now() + timeLeft;
    for (let nextPause = shortestPause; ; nextPause = Math.min(nextPause * 2, longestPause)) {
      const isLastLook = Date.now() >= end;
      const outcome = await this.look(wish, caller, allowReauthCancel);
      // What was sent is never sent again by itself, also not after the password.
      if (outcome === 'interrupted') return 'unclear';
      if (isLastLook && outcome === 'failed') await this.pending.giveUp(wish);
      if (typeof outcome === 'object' || isLastLook) return outcome;
      const time = Math.max(0, Math.min(nextPause, end - Date.now()));
      await new Promise((resolve) => setTimeout(resolve, time));
      if (this.hasEnded) return 'interrupted';
    }
  }

  private async timeLeft(wish: string): Promise<number> {
    const { isGivenUp, sentAt = 0 } = (await this.pending.find(wish)) ?? {};
    if (isGivenUp) return 0;
    // The clock may have been set back since, which must not prolong the search.
    return Math.min(sentAt + longestWay - Date.now(), longestWay);
  }

  private async send(
    event: Signup,
    caller: Caller,
    onSent: () => void,
  ): Promise<SignupOutcome | 'lost'> {
    const wish = wishOf(event);
    const former = await this.pending.find(wish);
    const found = await this.look(wish, caller);
    if (found === 'unclear' && !former?.canHaveArrived) return 'failed';
    if (typeof found === 'object' || found === 'interrupted') return found;
    if ((await this.timeLeft(wish)) > 0) return 'lost';
    if (found === 'unclear') return found;

    const { allowedStatusCodes, dynamicCaseProductId } = event.values;
    const hasFirstCase = dynamicCaseProductId !== undefined;
    await this.pending.send(wish, hasFirstCase);
    onSent();
    const answer = await SignupService.instance().signUp(
      signupBody(event),
      caller,
      allowedStatusCodes,
    );
    // The customer has signed out meanwhile.
    if (answer === undefined) return 'interrupted';
    if (answer === 'lost') return answer;
    if (answer instanceof PostSubscriptionResponse && answer.customerSubscriptionId !== undefined) {
      return this.finish(wish, { response: answer, hasFirstCase });
    }
    await this.pending.refuse(wish);
    return answer === 'sessionExpired' ? 'interrupted' : this.searchFor(wish, caller);
  }

  private async look(
    wish: string,
    caller: Caller,
    allowReauthCancel = true,
  ): Promise<SignupOutcome> {
    const answer = await SignupService.instance().findSubscriptions(caller, allowReauthCancel);
    if (answer === undefined || answer === 'sessionExpired') return 'interrupted';
    if (typeof answer === 'string') return 'unclear';
    const { customerSubscriptionList: list } = answer;

    const pending = await this.pending.find(wish);
    if (pending?.sentAt === undefined) {
      // Somebody without subscriptions may have no list of them.
      const ids = list?.flatMap(({ id }) => id ?? []) ?? [];
      await this.pending.begin(wish, ids);
      return 'failed';
    }
    // For a while after a sign-up that proves nothing.
    if (!list) return pending.canStillArrive ? 'unclear' : 'failed';
    const { formerIds = [], hasFirstCase } = pending;
    const [offerId] = wish.split('/');
    const listed = list.find(
      ({ id, subscriptionId }) =>
        id !== undefined && String(subscriptionId) === offerId && !formerIds.includes(id),
    );
    if (!listed) return 'failed';
    const response = new PostSubscriptionResponse({ customerSubscriptionId: listed.id });
    return this.finish(wish, { response, listed, hasFirstCase });
  }

  private async finish(wish: string, joined: Joined): Promise<Joined> {
    await this.pending.join(wish, joined.response.customerSubscriptionId);
    return joined;
  }

  private oneByOne<T>(work: () => Promise<T>): Promise<T> {
    const result = this.latest.then(work);
    this.latest = result.catch(() => {});
    return result;
  }
}
