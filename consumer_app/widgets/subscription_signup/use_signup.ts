import {
  SubscriptionEventCheckSignup,
  SubscriptionEventPostSubscription,
} from '../../blocs/events/bloc_signup_event';
import type { SubscriptionBloc } from '../../blocs/subscription_bloc';
import type { SubscriptionWinesResponse } from '../../model/subscription/subscription_wines_response';
import { useBlocEffect, useBlocState } from '../../shared/bloc_hooks';

/**
 * Returns the status of a sign-up for a subscription or a reservation, and `join` to send it. Pass a bloc that nothing
 * else uses, so that its states only concern this sign-up.
 */
export function useSignup(bloc: SubscriptionBloc) {
  useBlocState(bloc);
  const { isInFlight, status } = bloc.signups;
  return {
    bloc,
    status,
    /** True while the sign-up is in flight, and after its success. */
    isBusy: isInFlight || status === 'confirmed',
    join: (...signup: ConstructorParameters<typeof SubscriptionEventPostSubscription>) =>
      bloc.emitEvent(new SubscriptionEventPostSubscription(...signup)),
    checkAgain: () => bloc.emitEvent(new SubscriptionEventCheckSignup()),
  };
}

export type Signup = ReturnType<typeof useSignup>;

export const useOnJoined = (
  { bloc }: Pick<Signup, 'bloc'>,
  onJoined: (subscriptionWines: SubscriptionWinesResponse | undefined) => void,
): void =>
  useBlocEffect(
    bloc,
    ({ signupConfirmed, subscriptionWines }) => signupConfirmed && onJoined(subscriptionWines),
    { replay: false },
  );
