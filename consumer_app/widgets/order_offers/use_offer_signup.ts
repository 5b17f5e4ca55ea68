import { SubscriptionBloc } from '../../blocs/subscription_bloc';
import { useOwnedBloc } from '../../shared/bloc_hooks';
import { useSignup } from '../subscription_signup/use_signup';

/**
 * Signs the customer up for a subscription that was offered after an order. Uses its own bloc, to ignore the states of
 * other sign-ups.
 */
export const useOfferSignup = () => useSignup(useOwnedBloc(() => new SubscriptionBloc()));
