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
 * How long the confirmation of a sign-up waits for each attempt to load the next case, in milliseconds. If loading
 * fails, the confirmation appears without the case.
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

  clearFailure(): void {
    if (this.status === 'failed') this.status = undefined;
  }

  /**
   * Signs the customer up. Ignores a double tap, and "Retry" in an old error dialog after the sign-up has succeeded.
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
   * Polls for a sign-up whose response was lost. If the session expires, the app emits `event` after the next sign-in,
   * to resume the search.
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
      // If the customer misses this confirmation, don't show it later: the product's page shows the reservation.
      void SignupAttempts.instance().markConfirmationRead(signup);
    }
    // Make views reload the latest order, which can be the first case. A sign-up that was found in the customer's list
    // can have ordered a first case even if `hasFirstCase` is false.
    if (listed || hasFirstCase) RecentOrdersService.placedOrders++;
    this.onConfirmed(signup);
    const { customerSubscriptionId: id } = response;
    const caller = this.callerOf(inheritOrigin(new SubscriptionEventCheckSignup(), signup));
    const options = { ...silent, allowReauthCancel: true, timeLimit: nextCaseTimeLimit };
    const nextCase =
      values.fetchSubscription && id !== undefined
        ? await undefinedOnError(store.loadNextCase(id, caller, options))
        : undefined;
    // In the confirmation, show the settings that the back end has stored, if they are known. They can differ from
    // those in `signup` if an earlier attempt was the successful one.
    const subscriptionWines =
      nextCase ?? (listed && new SubscriptionWinesResponse({ customerSubscription: listed }));
    this.status = 'confirmed';
    const flags = { isLoaded: true, needsReload: true, signupConfirmed: true };
    const isEarlierSignup = !this.hasSent;
    yield new SubscriptionState({ ...flags, isEarlierSignup, hasFirstCase, subscriptionWines });
  }
}
