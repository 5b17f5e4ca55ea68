import { SubscriptionBloc } from '../../blocs/subscription_bloc';
import { useOwnedBloc } from '../../shared/bloc_hooks';
import { useSignup } from '../subscription_signup/use_signup';

/** Signs the customer up to what a letter offers. Each letter hears of its own sign-up only. */
export const useOfferSignup = () => useSignup(useOwnedBloc(() => new SubscriptionBloc()));
