import { SubscriptionEventSwapBottle } from '../../../blocs/events/bloc_subscription_change_event';
import { SubscriptionEventFetchSwapBottles } from '../../../blocs/events/bloc_subscription_event';
import { SubscriptionBloc, subscriptionBlocProvider } from '../../../blocs/subscription_bloc';
import type { CustomerSubscription } from '../../../model/subscription/customer_subscription';
import type { Product } from '../../../model/product/product';
import { useProvider } from '../../../shared/provider_container';
import { useSubscriptionChange } from '../use_subscription_change';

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
  const { change, isSaving, outcome, refusal } = useSubscriptionChange((outcome) => {
    if (outcome === 'done') close();
  });
  const isChosen = isSaving || outcome === 'done';
  return {
    options:
      bloc.swapOptions.value && !isChosen ? bloc.buildSwapOptions(bottle.product) : undefined,
    hasFailed: bloc.swapOptions.hasFailed && !isChosen,
    /** Why the latest one could not be had. */
    refusal,
    reload: () => fetchOptions(bottle),
    swapFor: (newProduct: Product) => {
      const { customerSubscription, free, product: replacedProduct } = bottle;
      const swap = { customerSubscription, free, replacedProduct, newProduct };
      change(new SubscriptionEventSwapBottle(swap));
    },
  };
}
