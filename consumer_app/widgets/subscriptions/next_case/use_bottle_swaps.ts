import {
  SubscriptionEventFetchSwapBottles,
  SubscriptionEventSwapBottle,
} from '../../../blocs/events/bloc_subscription_event';
import { SubscriptionBloc, subscriptionBlocProvider } from '../../../blocs/subscription_bloc';
import type { CustomerSubscription } from '../../../model/subscription/customer_subscription';
import type { Product } from '../../../model/product/product';
import { useBlocEffect, useBlocState } from '../../../shared/bloc_hooks';
import { useProvider } from '../../../shared/provider_container';

export interface BottleToSwap {
  readonly product: Product;
  readonly customerSubscription: CustomerSubscription;
  /** Such a bottle has choices of its own. */
  readonly free: boolean;
}

const fetchOptions = ({ customerSubscription, free }: BottleToSwap) =>
  SubscriptionBloc.instance().emitEvent(
    new SubscriptionEventFetchSwapBottles(customerSubscription, free),
  );

/** Asks for the choices before their sheet opens: it must never show those for the bottle before. */
export function openSwaps(bottle: BottleToSwap, show: () => Promise<unknown>): void {
  fetchOptions(bottle);
  void show();
}

/** What can take the place of a bottle. The sheet closes once one has. */
export function useBottleSwaps(bottle: BottleToSwap, close: () => void) {
  const bloc = useProvider(subscriptionBlocProvider);
  const { state } = useBlocState(bloc);
  useBlocEffect(bloc, ({ swapped }) => swapped && close(), { replay: false });
  const isSwapping = state?.isSwappingBottle === true || state?.swapped === true;
  return {
    options: bloc.swapOptions && !isSwapping ? bloc.buildSwapOptions(bottle.product) : undefined,
    hasFailed: bloc.haveSwapOptionsFailed,
    reload: () => fetchOptions(bottle),
    swapFor: (newProduct: Product) => {
      const { customerSubscription, free, product: replacedProduct } = bottle;
      const swap = { customerSubscription, free, replacedProduct, newProduct };
      bloc.emitEvent(new SubscriptionEventSwapBottle(swap));
    },
  };
}
