import { PendingSignupService } from '../../services/pending_signup_service';
import { SignupService } from '../../services/signup_service';
import { singleton } from '../../shared/singletons';
import { SerialQueue } from '../../shared/serial_queue';
import { InFlight } from '../../shared/in_flight';
import type { Caller } from '../bloc_event_state_base';
import type { SubscriptionEventPostSubscription } from '../events/bloc_signup_event';
import { signupBody } from './signup_body';
import { SignupSearch } from './signup_search';
import type { JoinedSubscription, SignupOutcome } from './signup_search';
import { isReservationKey, signupKeyOf } from './signup_key';

type Signup = SubscriptionEventPostSubscription;

/**
 * Makes sign-ups idempotent: before each request, checks whether an earlier attempt has already added the subscription
 * to the customer's list.
 */
export class SignupAttempts {
  static readonly instance = singleton('customer', () => new SignupAttempts());

  private readonly pending = new PendingSignupService();
  private readonly signupSearch = new SignupSearch(this.pending);
  private readonly queue = new SerialQueue();
  private readonly inFlight = new InFlight<string, SignupOutcome | 'lost'>();

  /**
   * Signs the customer up. Calls for the same subscription share one request, even from different pages. Returns `lost`
   * after a lost response: call `search` to get the result.
   */
  signUp(event: Signup, caller: Caller, onSent: () => void): Promise<SignupOutcome | 'lost'> {
    const send = () => this.send(event, caller, onSent);
    return this.inFlight.share(signupKeyOf(event), () => this.queue.run(send));
  }

  /** Polls for a sign-up whose response was lost. Doesn't resend it. */
  search(event: Signup, caller: Caller): Promise<SignupOutcome> {
    return this.signupSearch.search(signupKeyOf(event), caller);
  }

  /**
   * Finds a successful sign-up whose confirmation the customer hasn't read, for example because they closed the app.
   * Runs in the background, so it never prompts for the password.
   */
  async searchUnread(caller: Caller): Promise<JoinedSubscription | undefined> {
    const { wish: signupKey } = (await this.queue.run(() => this.pending.findUnread())) ?? {};
    const outcome =
      signupKey === undefined
        ? undefined
        : await this.signupSearch.search(signupKey, caller, false);
    if (signupKey === undefined || typeof outcome !== 'object') return undefined;
    if (!isReservationKey(signupKey)) return outcome;
    // This sign-up is a reservation, which needs no late confirmation: the product's page already shows it. Check the
    // customer's other sign-ups instead.
    await this.pending.forgetJoined(signupKey);
    return this.searchUnread(caller);
  }

  /**
   * Call this once the customer has read the confirmation of a sign-up. Until then, joining the same subscription again
   * only shows this confirmation.
   */
  markConfirmationRead(event?: Signup): Promise<void> {
    return this.pending.forgetJoined(event && signupKeyOf(event));
  }

  private async send(
    event: Signup,
    caller: Caller,
    onSent: () => void,
  ): Promise<SignupOutcome | 'lost'> {
    const { pending, signupSearch } = this;
    const signupKey = signupKeyOf(event);
    const previous = await pending.find(signupKey);
    const earlierOutcome = await signupSearch.findOutcome(signupKey, caller);
    if (earlierOutcome === 'unknown' && !previous?.canHaveArrived) return 'failed';
    if (typeof earlierOutcome === 'object' || earlierOutcome === 'interrupted')
      return earlierOutcome;
    if ((await signupSearch.timeLeft(signupKey)) > 0) return 'lost';
    if (earlierOutcome === 'unknown') return earlierOutcome;

    const { allowedStatusCodes, dynamicCaseProductId } = event.values;
    const hasFirstCase = dynamicCaseProductId !== undefined;
    await pending.send(signupKey, hasFirstCase);
    onSent();
    const body = signupBody(event);
    const result = await SignupService.instance().signUp(body, caller, allowedStatusCodes);
    if (result.status === 'sessionEnded') return 'interrupted';
    if (result.status === 'lost') return 'lost';
    if (result.status === 'ok' && result.value.customerSubscriptionId !== undefined) {
      await pending.join(signupKey, result.value.customerSubscriptionId);
      return { response: result.value, hasFirstCase };
    }
    if (result.status === 'refused') result.report();
    await pending.refuse(signupKey);
    return result.status === 'sessionExpired'
      ? 'interrupted'
      : signupSearch.search(signupKey, caller);
  }
}
