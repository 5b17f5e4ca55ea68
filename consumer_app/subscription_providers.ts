import { SubscriptionBloc } from './blocs/subscription_bloc';
import { singletonProvider } from './shared/provider_container';

/** Apart from the other providers, since the start needs nothing of it. */
export const subscriptionBlocProvider = singletonProvider(SubscriptionBloc.instance);
