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
}

/**
 * What became of a sign-up. It is `unclear` while nobody can tell whether the customer has joined, and
 * `interrupted` when the session has ended: then the same sign-up is sent again after the password.
 */
export type SignupOutcome = Joined | 'failed' | 'unclear' | 'interrupted';

/** The back end can still be at work on a sign-up whose connection broke. */
const pauses = [1000, 3000];

type Signup = SubscriptionEventPostSubscription;

const keyOf = ({ offerId, values: { productFamilyId, productId, subscriptionProduct } }: Signup) =>
  [offerId, productFamilyId ?? subscriptionProduct?.productIdentifier, productId].join('/');

/**
 * Lets a customer join once, whatever becomes of the answers. A subscription that they did not have before
 * the first try came by it, so nothing is sent before that is known, or while such a subscription is there.
 */
export class SignupAttempts {
  static readonly instance = singleton('customer', () => new SignupAttempts());

  private readonly pending = new PendingSignupService();
  private latest: Promise<unknown> = Promise.resolve();
  private readonly onTheirWay = new Map<string, Promise<SignupOutcome>>();

  /** Whoever asks again while the same is on its way, perhaps on another page, wants it no second time. */
  join(event: Signup, caller: Caller, onSent: () => void): Promise<SignupOutcome> {
    const key = keyOf(event);
    const joining =
      this.onTheirWay.get(key) ??
      this.oneByOne(() => this.send(event, caller, onSent)).finally(() => {
        this.onTheirWay.delete(key);
      });
    this.onTheirWay.set(key, joining);
    return joining;
  }

  /** Finds out what became of a sign-up, without sending it again. */
  look(event: Signup, caller: Caller): Promise<SignupOutcome> {
    return this.oneByOne(() => this.searchLost(event, caller));
  }

  private async send(event: Signup, caller: Caller, onSent: () => void): Promise<SignupOutcome> {
    const isFirstTry = !(await this.pending.formerIds(keyOf(event)));
    const found = await this.search(event, caller);
    // Nothing has been sent yet that could have arrived.
    if (isFirstTry && found === 'unclear') return 'failed';
    if (found !== 'failed') return found;

    const { allowedStatusCodes } = event.values;
    const body = signupBody(event);
    onSent();
    const answer = await SignupService.instance().signUp(body, caller, allowedStatusCodes);
    if (answer === undefined || answer === 'sessionExpired') return 'interrupted';
    const isJoined =
      answer instanceof PostSubscriptionResponse && answer.customerSubscriptionId !== undefined;
    if (isJoined) return this.finish(event, { response: answer });
    let outcome = await this.searchLost(event, caller);
    for (const time of answer === 'lost' ? pauses : []) {
      if (outcome !== 'failed') break;
      await new Promise((resolve) => setTimeout(resolve, time));
      outcome = await this.searchLost(event, caller);
    }
    return outcome;
  }

  /** What was sent is never sent again by itself, also not after the password. */
  private async searchLost(event: Signup, caller: Caller): Promise<SignupOutcome> {
    const found = await this.search(event, caller);
    return found === 'interrupted' ? 'unclear' : found;
  }

  private async search(event: Signup, caller: Caller): Promise<SignupOutcome> {
    const answer = await SignupService.instance().findSubscriptions(caller);
    if (answer === undefined || answer === 'sessionExpired') return 'interrupted';
    if (typeof answer === 'string') return 'unclear';
    const { customerSubscriptionList: list } = answer;

    const former = await this.pending.formerIds(keyOf(event));
    if (!former) {
      // Somebody without subscriptions may have no list of them.
      const ids = list?.flatMap(({ id }) => id ?? []) ?? [];
      await this.pending.begin(keyOf(event), ids);
      return 'failed';
    }
    // After a sign-up that no longer proves anything.
    if (!list) return 'unclear';
    const listed = list.find(
      ({ id, subscriptionId }) =>
        id !== undefined && subscriptionId === event.offerId && !former.includes(id),
    );
    if (!listed) return 'failed';
    const response = new PostSubscriptionResponse({ customerSubscriptionId: listed.id });
    return this.finish(event, { response, listed });
  }

  private async finish(event: Signup, joined: Joined): Promise<Joined> {
    await this.pending.end(keyOf(event), joined.response.customerSubscriptionId);
    return joined;
  }

  private oneByOne<T>(work: () => Promise<T>): Promise<T> {
    const result = this.latest.then(work);
    this.latest = result.catch(() => {});
    return result;
  }
}
