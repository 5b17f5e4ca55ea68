import type { Subscription } from '../../model/subscription/subscription';
import type { SubscriptionWinesResponse } from '../../model/subscription/subscription_wines_response';
import type { ChangeOutcome } from '../../services/http/changes';
import type { SubscriptionChangeEvent } from '../events/bloc_subscription_change_event';
import { absent, blocState } from '../bloc_state';
import { networkValues } from './network_state';

/** What is loading, or the result of one event. Everything that has loaded is in the bloc's fields. */
export class SubscriptionState extends blocState({
  needsReload: false,
  ...networkValues,
  isFetchingSubscription: false,
  isFetchingSubscriptionWines: false,
  isFetchingSignupDetails: false,
  signupConfirmed: false,
  /**
   * True if `signupConfirmed` refers to an earlier sign-up to the same subscription. Nothing was sent then. The earlier
   * sign-up may have other options.
   */
  isEarlierSignup: false,
  /** True if the shop will send a first case after the sign-up. Set together with `signupConfirmed`. */
  hasFirstCase: false,
  hasPostNetworkFailure: false,
  /** The event whose change this state reports on. */
  change: absent<SubscriptionChangeEvent>(),
  /** Set with `change` once its outcome is known. */
  outcome: absent<ChangeOutcome>(),
  subscription: absent<Subscription>(),
  subscriptionWines: absent<SubscriptionWinesResponse>(),
}) {}
