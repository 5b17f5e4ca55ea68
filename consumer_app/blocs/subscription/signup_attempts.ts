import type { CustomerSubscription } from '../../model/subscription/customer_subscription';
import { PostSubscriptionResponse } from '../../model/subscription/post_subscription_response';
import { SignupService } from '../../services/signup_service';
import { singleton } from '../../shared/singletons';
import type { Caller } from '../bloc_event_state_base';
import type { SubscriptionEventPostSubscription } from '../events/bloc_signup_event';
import { signupBody } from './signup_body';

/**
 * What became of a sign-up. It is `unclear` while nobody can tell whether the customer has joined, and
 * `interrupted` when the session has ended: then the same sign-up is sent again after the password.
 */
export type SignupOutcome = PostSubscriptionResponse | 'failed' | 'unclear' | 'interrupted';

type Signup = SubscriptionEventPostSubscription;

const keyOf = ({ offerId, values: { productFamilyId, productId, subscriptionProduct } }: Signup) =>
  [offerId, productFamilyId ?? subscriptionProduct?.productIdentifier, productId].join('/');

/**
 * Lets a customer join once, whatever becomes of the answers. A subscription that they did not have before
 * the first try came by it, so nothing is sent before that is known, or while such a subscription is there.
 */
export class SignupAttempts {
  static readonly instance = singleton('customer', () => new SignupAttempts());

  /** What the customer had before the first of the tries that have brought nothing yet. */
  private readonly formerIds = new Map<string, Set<number | undefined>>();
  private latest: Promise<unknown> = Promise.resolve();

  join(event: Signup, caller: Caller, onSent: () => void): Promise<SignupOutcome> {
    return this.oneByOne(async () => {
      const isFirstTry = !this.formerIds.has(keyOf(event));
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
      return isJoined ? this.finish(event, answer) : this.searchLost(event, caller);
    });
  }

  /** Finds out what became of a sign-up, without sending it again. */
  look(event: Signup, caller: Caller): Promise<SignupOutcome> {
    return this.oneByOne(() => this.searchLost(event, caller));
  }

  /** What was sent is never sent again by itself, also not after the password. */
  private async searchLost(event: Signup, caller: Caller): Promise<SignupOutcome> {
    const found = await this.search(event, caller);
    return found === 'interrupted' ? 'unclear' : found;
  }

  private async search(event: Signup, caller: Caller): Promise<SignupOutcome> {
    const response = await SignupService.instance().findSubscriptions(caller);
    if (response === undefined || response === 'sessionExpired') return 'interrupted';
    if (typeof response === 'string') return 'unclear';
    const { customerSubscriptionList: list } = response;
    // Somebody without subscriptions may have no list of them, but after a sign-up that proves nothing.
    if (!list && this.formerIds.has(keyOf(event))) return 'unclear';
    const id = this.findNewcomer(list ?? [], event);
    if (id === undefined) return 'failed';
    return this.finish(event, new PostSubscriptionResponse({ customerSubscriptionId: id }));
  }

  private findNewcomer(list: readonly CustomerSubscription[], event: Signup): number | undefined {
    const former = this.formerIds.get(keyOf(event));
    if (!former) this.formerIds.set(keyOf(event), new Set(list.map(({ id }) => id)));
    return list.find(
      ({ id, subscriptionId }) => former && subscriptionId === event.offerId && !former.has(id),
    )?.id;
  }

  private finish(event: Signup, response: PostSubscriptionResponse): PostSubscriptionResponse {
    this.formerIds.delete(keyOf(event));
    // No other sign-up may take it for its own.
    for (const ids of this.formerIds.values()) ids.add(response.customerSubscriptionId);
    return response;
  }

  private oneByOne<T>(work: () => Promise<T>): Promise<T> {
    const result = this.latest.then(work);
    this.latest = result.catch(() => {});
    return result;
  }
}
