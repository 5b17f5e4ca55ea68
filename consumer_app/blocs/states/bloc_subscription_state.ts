import type { Subscription } from '../../model/subscription/subscription';
import type { SubscriptionWinesResponse } from '../../model/subscription/subscription_wines_response';
import type { ChangeOutcome } from '../../services/http/changes';
import type { SubscriptionChangeEvent } from '../events/bloc_subscription_change_event';
import { absent, blocState } from '../bloc_state';
import { networkValues } from './network_state';

/** What is going on, or what one step has brought. What was loaded before stands in the bloc. */
export class SubscriptionState extends blocState({
  needsReload: false,
  ...networkValues,
  isFetchingSubscription: false,
  isFetchingSubscriptionWines: false,
  isFetchingSignupDetails: false,
  signupConfirmed: false,
  /** Together with `signupConfirmed`: it was sent before, from another page and perhaps with other wishes. */
  isEarlierSignup: false,
  /** Together with `signupConfirmed`: a first case is on its way. */
  hasFirstCase: false,
  hasPostNetworkFailure: false,
  /** The change that this state is about. */
  change: absent<SubscriptionChangeEvent>(),
  /** Together with `change`: what came of it. */
  outcome: absent<ChangeOutcome>(),
  subscription: absent<Subscription>(),
  subscriptionWines: absent<SubscriptionWinesResponse>(),
}) {}
