import { useEffect } from 'react';
import type { SubscriptionBloc } from '../../blocs/subscription_bloc';
import type { WineCellaroCart } from '../../model/checkout/wine_cellaro_cart';
import type { NewSubscription } from '../../model/subscription/signup_choice';
import { useBlocEffect } from '../../shared/bloc_hooks';
import { reportError } from '../../shared/error_reporter';
import { usePreventBack } from '../navigation/use_prevent_back';
import { resumeSignup } from './resume_signup';
import type { SignupChoices } from './use_signup_choices';

/** The page that thanks the customer for joining. */
export interface SignupThanks {
  readonly route: { load(): Promise<unknown> };
  /** Opens the page. `price` is the price of the first case, if it is known. */
  readonly open: (subscription: NewSubscription, price: WineCellaroCart | undefined) => void;
}

/**
 * Opens the confirmation after a successful sign-up. While the sign-up is in flight, and after its success, returns
 * true, and prevents the customer from going back.
 */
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
      // Show the address and card of the confirmed subscription: an earlier attempt may have succeeded, with other
      // choices than those on the screen.
      const { creditCardId, shipAddressId } = subscriptionWines?.customerSubscription ?? {};
      const newSubscription = {
        hasFirstCase,
        subscriptionWines,
        address: addresses?.find(({ id }) => id === shipAddressId) ?? address,
        card: cards?.find(({ id }) => id === creditCardId) ?? card,
      };
      open(
        newSubscription,
        isEarlierSignup ? undefined : prices.get(newSubscription.address?.id ?? NaN),
      );
    },
    { replay: false },
  );
  const { signups } = bloc;
  const isInFlight = signups.isInFlight || signups.status === 'confirmed';
  usePreventBack(isInFlight);
  useEffect(
    () => () => {
      // A link has closed this page before the outcome was known: show the confirmation later, if the sign-up succeeds.
      if (signups.isInFlight) resumeSignup().catch(reportError);
    },
    [signups],
  );
  useEffect(() => {
    // Preload the code of the confirmation page, because the connection may be lost during the sign-up. If this fails,
    // the page loads its code when it opens.
    route.load().catch(() => {});
  }, [route]);
  return isInFlight;
}
