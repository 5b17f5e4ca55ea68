import {
  SubscriptionEventCheckSignup,
  SubscriptionEventPostSubscription,
} from '../../blocs/events/bloc_signup_event';
import { SubscriptionBloc } from '../../blocs/subscription_bloc';
import { useBlocEffect, useBlocState, useOwnedBloc } from '../../shared/bloc_hooks';
import type { SubscriptionWinesResponse } from '../../model/subscription/subscription_wines_response';

/** Signs the customer up to what a letter offers. Each letter hears of its own sign-up only. */
export function useOfferSignup() {
  const bloc = useOwnedBloc(() => new SubscriptionBloc());
  useBlocState(bloc);
  const { isOnItsWay, status } = bloc.signups;
  return {
    bloc,
    status,
    /** Also when it is done, until the confirmation has come. */
    isBusy: isOnItsWay || status === 'confirmed',
    join: (...signup: ConstructorParameters<typeof SubscriptionEventPostSubscription>) =>
      bloc.emitEvent(new SubscriptionEventPostSubscription(...signup)),
    checkAgain: () => bloc.emitEvent(new SubscriptionEventCheckSignup()),
  };
}

export type OfferSignup = ReturnType<typeof useOfferSignup>;

export const useJoined = (
  { bloc }: OfferSignup,
  onJoined: (subscriptionWines: SubscriptionWinesResponse | undefined) => void,
): void =>
  useBlocEffect(
    bloc,
    ({ signupConfirmed, subscriptionWines }) => signupConfirmed && onJoined(subscriptionWines),
    { replay: false },
  );
