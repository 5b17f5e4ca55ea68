import { PendingSignupService } from '../../services/pending_signup_service';
import { SignupService } from '../../services/signup_service';
import { singleton } from '../../shared/singletons';
import { SerialQueue } from '../../shared/serial_queue';
import { InFlight } from '../../shared/in_flight';
import type { Caller } from '../bloc_event_state_base';
import type { SubscriptionEventPostSubscription } from '../events/bloc_signup_event';
import { signupBody } from './signup_body';
import { SignupSearch } from './signup_search';
import type { Joined, SignupOutcome } from './signup_search';
import { isForOnce, wishOf } from './wish';

type Signup = SubscriptionEventPostSubscription;

/**
 * Lets a customer join once, whatever becomes of the answers. A subscription that they did not have before
 * the first try came by it, so nothing is sent before that is known, or while such a subscription is there.
 */
export class SignupAttempts {
  static readonly instance = singleton('customer', () => new SignupAttempts());

  private readonly pending = new PendingSignupService();
  private readonly lost = new SignupSearch(this.pending);
  private readonly queue = new SerialQueue();
  private readonly inFlight = new InFlight<string, SignupOutcome | 'lost'>();

  /**
   * Whoever asks again while the same is on its way, perhaps on another page, wants it no second time. It is
   * `lost` when a try got no answer and can still arrive: then `search` finds out.
   */
  join(event: Signup, caller: Caller, onSent: () => void): Promise<SignupOutcome | 'lost'> {
    const send = () => this.send(event, caller, onSent);
    return this.inFlight.share(wishOf(event), () => this.queue.run(send));
  }

  /** Looks for a sign-up without sending it again. */
  search(event: Signup, caller: Caller): Promise<SignupOutcome> {
    return this.lost.search(wishOf(event), caller);
  }

  /** Finds what the customer has joined without reading so. Nobody waits for it, so it asks for no password. */
  async searchUnread(caller: Caller): Promise<Joined | undefined> {
    const { wish } = (await this.queue.run(() => this.pending.findUnread())) ?? {};
    const outcome = wish === undefined ? undefined : await this.lost.search(wish, caller, false);
    if (wish === undefined || typeof outcome !== 'object') return undefined;
    if (!isForOnce(wish)) return outcome;
    // The cards and pages of the product tell of it.
    await this.pending.forgetJoined(wish);
    return this.searchUnread(caller);
  }

  /** Once the customer has read the thanks. Until then, whoever signs up to the same is thanked instead. */
  endJoined(event?: Signup): Promise<void> {
    return this.pending.forgetJoined(event && wishOf(event));
  }

  private async send(
    event: Signup,
    caller: Caller,
    onSent: () => void,
  ): Promise<SignupOutcome | 'lost'> {
    const { lost, pending } = this;
    const wish = wishOf(event);
    const former = await pending.find(wish);
    const found = await lost.look(wish, caller);
    if (found === 'unclear' && !former?.canHaveArrived) return 'failed';
    if (typeof found === 'object' || found === 'interrupted') return found;
    if ((await lost.timeLeft(wish)) > 0) return 'lost';
    if (found === 'unclear') return found;

    const { allowedStatusCodes, dynamicCaseProductId } = event.values;
    const hasFirstCase = dynamicCaseProductId !== undefined;
    await pending.send(wish, hasFirstCase);
    onSent();
    const body = signupBody(event);
    const result = await SignupService.instance().signUp(body, caller, allowedStatusCodes);
    if (result.status === 'signedOut') return 'interrupted';
    if (result.status === 'lost') return 'lost';
    if (result.status === 'ok' && result.value.customerSubscriptionId !== undefined) {
      await pending.join(wish, result.value.customerSubscriptionId);
      return { response: result.value, hasFirstCase };
    }
    if (result.status === 'refused') result.report();
    await pending.refuse(wish);
    return result.status === 'sessionExpired' ? 'interrupted' : lost.search(wish, caller);
  }
}
