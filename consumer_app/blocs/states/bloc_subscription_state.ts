import type { Subscription } from '../../model/subscription/subscription';
import type { SubscriptionWinesResponse } from '../../model/subscription/subscription_wines_response';
import type { ChangeOutcome } from '../../services/http/changes';
import type { SubscriptionChangeEvent } from '../events/bloc_subscription_change_event';
import { absent, blocState } from '../bloc_state';
import { networkValues } from './network_state';

/** The progress or the result of one event. Most of the loaded data is in the bloc's fields, not in this state. */
export class SubscriptionState extends blocState({
  needsReload: false,
  ...networkValues,
  isFetchingSubscription: false,
  isFetchingSubscriptionWines: false,
  isFetchingSignupDetails: false,
  signupConfirmed: false,
  /**
   * True if the customer had already signed up to this subscription, perhaps with other options. The app has then sent
   * no new sign-up.
   */
  isEarlierSignup: false,
  /** True if the shop will send a first case after the sign-up. Set together with `signupConfirmed`. */
  hasFirstCase: false,
  hasPostNetworkFailure: false,
  /** The event whose change this state reports on. */
  change: absent<SubscriptionChangeEvent>(),
  /** The result of `change`. `undefined` until it is known. */
  outcome: absent<ChangeOutcome>(),
  subscription: absent<Subscription>(),
  subscriptionWines: absent<SubscriptionWinesResponse>(),
}) {}
