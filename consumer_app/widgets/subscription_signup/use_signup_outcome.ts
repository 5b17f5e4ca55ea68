import { useEffect } from 'react';
import type { SubscriptionBloc } from '../../blocs/subscription_bloc';
import type { WineCellaroCart } from '../../model/checkout/wine_cellaro_cart';
import type { NewSubscription } from '../../model/subscription/signup_choice';
import { useBlocEffect } from '../../shared/bloc_hooks';
import { reportError } from '../../shared/error_reporter';
import { usePreventBack } from '../navigation/use_prevent_back';
import { resumeSignup } from './resume_signup';
import type { SignupChoices } from './use_signup_choices';

/** The page for whoever has joined. */
export interface SignupThanks {
  readonly route: { load(): Promise<unknown> };
  /** The price is that of the first case, if one was ordered here. */
  readonly open: (subscription: NewSubscription, price: WineCellaroCart | undefined) => void;
}

/** Keeps the customer until it is known what became of their sign-up. True while nothing else can be done. */
export function useSignupOutcome(
  bloc: SubscriptionBloc,
  { address, card }: SignupChoices,
  { open, route }: SignupThanks,
): boolean {
  useBlocEffect(
    bloc,
    ({ hasFirstCase, isEarlierSignup, signupConfirmed, subscriptionWines }) => {
      if (!signupConfirmed) return;
      const { addresses, cards, prices } = bloc.signupDetails;
      // What has arrived can be an earlier try, with other choices than those on the screen.
      const { creditCardId, shipAddressId } = subscriptionWines?.customerSubscription ?? {};
      const joined = {
        hasFirstCase,
        subscriptionWines,
        address: addresses?.find(({ id }) => id === shipAddressId) ?? address,
        card: cards?.find(({ id }) => id === creditCardId) ?? card,
      };
      open(joined, isEarlierSignup ? undefined : prices.get(joined.address?.id ?? NaN));
    },
    { replay: false },
  );
  const { signups } = bloc;
  const isInFlight = signups.isInFlight || signups.status === 'confirmed';
  usePreventBack(isInFlight);
  useEffect(
    () => () => {
      // A link has led away.
      if (signups.isInFlight) resumeSignup().catch(reportError);
    },
    [signups],
  );
  useEffect(() => {
    // The connection can be gone by the time somebody is to be thanked. Then the page itself tries again.
    route.load().catch(() => {});
  }, [route]);
  return isInFlight;
}
