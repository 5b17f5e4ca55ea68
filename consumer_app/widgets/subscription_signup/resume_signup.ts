import { SubscriptionEventCheckSignup } from '../../blocs/events/bloc_signup_event';
import { SignupAttempts } from '../../blocs/subscription/signup_attempts';
import { SubscriptionBloc } from '../../blocs/subscription_bloc';
import { SubscriptionWinesResponse } from '../../model/subscription/subscription_wines_response';
import { signupRoutes } from '../../routes/signup_routes';
import { rootNavigator } from '../../shared/navigation/page_navigator';

/** Opens the confirmation of a subscription that the customer has joined, if they left before they could see it. */
export async function resumeSignup(): Promise<void> {
  const caller = { event: new SubscriptionEventCheckSignup(), bloc: SubscriptionBloc.instance() };
  const { hasFirstCase, listed } = (await SignupAttempts.instance().searchUnread(caller)) ?? {};
  if (!listed) return;
  const subscriptionWines = new SubscriptionWinesResponse({ customerSubscription: listed });
  const subscription = { hasFirstCase, subscriptionWines };
  const { frequency, pricePointId, pricePoints, quantity } = listed;
  const pricePoint = pricePoints?.find(({ id }) => id === pricePointId);
  if (listed.isUkVellara) void rootNavigator.push(signupRoutes.vellaraSignupConf, subscription);
  if (!listed.isWineCellaro || !quantity || !frequency || !pricePoint) return;
  const choice = { frequency, pricePoint, quantity };
  void rootNavigator.push(signupRoutes.wineCellaroSignupConf, { ...subscription, ...choice });
}
