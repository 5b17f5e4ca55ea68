import { PostSubscriptionResponse } from '../../model/subscription/post_subscription_response';
import type { SubscriptionWinesResponse } from '../../model/subscription/subscription_wines_response';
import { quietly } from '../../services/http/back_end_call';
import { reportError } from '../../shared/error_reporter';
import type {
  SubscriptionEventCheckSignup,
  SubscriptionEventPostSubscription,
} from '../events/bloc_signup_event';
import { SubscriptionEventFetch } from '../events/bloc_subscription_event';
import { SubscriptionState } from '../states/bloc_subscription_state';
import type { SubscriptionBloc } from '../subscription_bloc';
import { SignupAttempts } from './signup_attempts';
import type { SignupOutcome } from './signup_attempts';
import type { SubscriptionStore } from './subscription_store';

type States = AsyncGenerator<SubscriptionState>;

/** Nobody waits long for what is only told beside the thanks. */
const extras = { ...quietly, timeLimit: 4000 };

/** Signs the customer up, and tells what became of it. */
export class Signups {
  private isBusy = false;

  constructor(
    private readonly bloc: SubscriptionBloc,
    private readonly store: SubscriptionStore,
    private readonly onJoined: () => void,
  ) {}

  post = (event: SubscriptionEventPostSubscription): States =>
    this.tell(event, () => SignupAttempts.instance().join(event, { event, bloc: this.bloc }));

  check = (event: SubscriptionEventCheckSignup): States =>
    this.tell(event.signup, () =>
      SignupAttempts.instance().look(event.signup, { event, bloc: this.bloc }),
    );

  private async *tell(
    signup: SubscriptionEventPostSubscription,
    findOut: () => Promise<SignupOutcome>,
  ): States {
    if (this.isBusy) return;
    this.isBusy = true;
    try {
      yield new SubscriptionState({ isFetching: true, isPostingSubscription: true });
      const outcome = await findOut();
      if (outcome instanceof PostSubscriptionResponse) yield* this.confirm(signup, outcome);
      else if (outcome === 'interrupted') yield new SubscriptionState();
      else {
        const isSignupUnclear = outcome === 'unclear';
        yield new SubscriptionState({ hasPostNetworkFailure: true, isSignupUnclear });
      }
    } finally {
      this.isBusy = false;
    }
  }

  private async *confirm(
    { values }: SubscriptionEventPostSubscription,
    response: PostSubscriptionResponse,
  ): States {
    this.bloc.postSubscriptionResponse = response;
    this.onJoined();
    const { customerSubscriptionId: id } = response;
    let subscriptionWines: SubscriptionWinesResponse | undefined;
    try {
      if (values.fetchSubscription && id !== undefined) {
        subscriptionWines = await this.loadNextCase(id);
      }
    } catch (error) {
      // Nothing that fails from here on makes the sign-up undone.
      reportError(error);
    }
    yield new SubscriptionState({
      isLoaded: true,
      signupConfirmed: true,
      needsReload: true,
      subscriptionWines,
    });
  }

  /** With where it goes and what pays for it, as far as that can be had. */
  private async loadNextCase(id: number): Promise<SubscriptionWinesResponse | undefined> {
    const { bloc, store } = this;
    const caller = { event: new SubscriptionEventFetch(), bloc };
    const [wines] = await Promise.all([
      store.loadNextCase(id, caller, extras),
      store.loadList(caller, extras),
    ]);
    const held = wines?.customerSubscription;
    if (!wines || !held) return undefined;
    wines.deliveryAddressText = bloc.getSubscriptionShippingAddress(held)?.singleLine;
    wines.paymentMethodText = bloc.getSubscriptionPaymentMethod(held)?.formattedDescription;
    return wines;
  }
}
