import { SubscriptionWinesResponse } from '../../model/subscription/subscription_wines_response';
import { silent } from '../../services/http/back_end_call';
import { RecentOrdersService } from '../../services/recent_orders_service';
import { inheritOrigin } from '../../shared/event_origin';
import type { EventReceiver } from '../bloc_event_state_base';
import { SubscriptionEventCheckSignup } from '../events/bloc_signup_event';
import type { SubscriptionEventPostSubscription } from '../events/bloc_signup_event';
import { undefinedOnError } from '../pieces/undefined_on_error';
import { SubscriptionState } from '../states/bloc_subscription_state';
import { Reservations } from './reservations';
import { SignupAttempts } from './signup_attempts';
import type { JoinedSubscription, SignupOutcome } from './signup_search';
import type { SubscriptionStore } from './subscription_store';

type States = AsyncGenerator<SubscriptionState>;

/**
 * The time limit for loading the next case, in milliseconds. The confirmation of a sign-up also shows this case, but
 * appears without it after the limit.
 */
const nextCaseTimeLimit = 4000;

/** Signs the customer up, and publishes the result. */
export class Signups {
  status: 'sent' | 'lost' | 'confirmed' | 'failed' | 'unknown' | undefined;
  private latestSignup: SubscriptionEventPostSubscription | undefined;
  private hasSent = false;

  constructor(
    private readonly bloc: EventReceiver,
    private readonly store: SubscriptionStore,
    private readonly onConfirmed: (signup: SubscriptionEventPostSubscription) => void,
  ) {}

  /** True while a sign-up is being sent, and while polling for it after a lost response. */
  get isInFlight(): boolean {
    return this.status === 'sent' || this.status === 'lost';
  }

  /** Resets the status after a failed sign-up. Called when the options of the sign-up are loaded again. */
  clearFailure(): void {
    if (this.status === 'failed') this.status = undefined;
  }

  /**
   * Signs the customer up. Ignores a double tap. Also ignores "Retry" in an old error dialog if the same sign-up has
   * succeeded by then.
   */
  async *post(event: SubscriptionEventPostSubscription): States {
    const isDone = this.status === 'confirmed' && this.latestSignup === event;
    if (this.isInFlight || isDone) return;
    this.latestSignup = event;
    const onSent = () => {
      this.hasSent = true;
    };
    const attempts = SignupAttempts.instance();
    yield* this.begin();
    const outcome = await undefinedOnError(attempts.signUp(event, this.callerOf(event), onSent));
    if (outcome === 'lost') yield* this.search(event);
    else yield* this.publishOutcome(event, outcome);
  }

  /** Polls for a sign-up whose result is unknown, without resending it. */
  async *check(event: SubscriptionEventCheckSignup): States {
    const { latestSignup } = this;
    if (!latestSignup || this.status !== 'unknown') return;
    yield* this.search(latestSignup, event);
  }

  private callerOf = (event: SubscriptionEventPostSubscription | SubscriptionEventCheckSignup) => ({
    event,
    bloc: this.bloc,
  });

  private *begin() {
    this.status = 'sent';
    yield new SubscriptionState({ isFetching: true });
  }

  /**
   * Polls for a sign-up whose response was lost. If the session expires, the app prompts for the password, then emits
   * `event` again to continue the search.
   */
  private async *search(
    signup: SubscriptionEventPostSubscription,
    event = inheritOrigin(new SubscriptionEventCheckSignup(), signup),
  ): States {
    this.status = 'lost';
    yield new SubscriptionState({ isFetching: true });
    const search = SignupAttempts.instance().search(signup, this.callerOf(event));
    yield* this.publishOutcome(signup, await undefinedOnError(search));
  }

  private async *publishOutcome(
    signup: SubscriptionEventPostSubscription,
    outcome: SignupOutcome = 'unknown',
  ): States {
    if (typeof outcome === 'object') {
      yield* this.confirm(signup, outcome);
    } else if (outcome === 'interrupted') {
      this.status = undefined;
      yield new SubscriptionState();
    } else {
      this.status = outcome;
      yield new SubscriptionState({ hasPostNetworkFailure: true });
    }
  }

  private async *confirm(
    signup: SubscriptionEventPostSubscription,
    { hasFirstCase, listed, response }: JoinedSubscription,
  ): States {
    const { store } = this;
    const { isReservation, productIdentifier, quantity, values } = signup;
    if (isReservation) {
      Reservations.instance().setQuantity(productIdentifier, listed?.quantity ?? quantity);
      // A reservation needs no confirmation, since the cards and pages of the product show it. So treat the
      // confirmation as read.
      void SignupAttempts.instance().markConfirmationRead(signup);
    }
    // Count a first case as an order, so that views reload the latest order. A sign-up that was found in the customer's
    // list of subscriptions may have included a first case, so count it, too.
    if (listed || hasFirstCase) RecentOrdersService.placedOrders++;
    this.onConfirmed(signup);
    const { customerSubscriptionId: id } = response;
    const caller = this.callerOf(inheritOrigin(new SubscriptionEventCheckSignup(), signup));
    const options = { ...silent, allowReauthCancel: true, timeLimit: nextCaseTimeLimit };
    const nextCase =
      values.fetchSubscription && id !== undefined
        ? await undefinedOnError(store.loadNextCase(id, caller, options))
        : undefined;
    // If the next case isn't loaded, show the settings from the customer's list of subscriptions, if the sign-up was
    // found there. An earlier attempt can have created the subscription with other settings.
    const subscriptionWines =
      nextCase ?? (listed && new SubscriptionWinesResponse({ customerSubscription: listed }));
    this.status = 'confirmed';
    const flags = { isLoaded: true, needsReload: true, signupConfirmed: true };
    const isEarlierSignup = !this.hasSent;
    yield new SubscriptionState({ ...flags, isEarlierSignup, hasFirstCase, subscriptionWines });
  }
}
