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
  /** True for a free bottle, which has its own list of replacements. */
  readonly free: boolean;
}

const fetchOptions = ({ customerSubscription, free }: BottleToSwap) =>
  SubscriptionBloc.instance().emitEvent(
    new SubscriptionEventFetchSwapBottles(customerSubscription, free),
  );

/**
 * Starts to load the replacements for a bottle, then calls `show` to open the sheet that lists them. In the opposite
 * order, the sheet could first show the replacements for the previous bottle.
 */
export function openSwaps(bottle: BottleToSwap, show: () => Promise<unknown>): void {
  fetchOptions(bottle);
  void show();
}

/**
 * Returns a bottle followed by the wines that can replace it, and a function to swap it. Calls `close` after a
 * successful swap.
 */
export function useBottleSwaps(bottle: BottleToSwap, close: () => void) {
  const bloc = useProvider(subscriptionBlocProvider);
  const { change, isSaving, outcome, refusal } = useSubscriptionChange((outcome) => {
    if (outcome === 'done') close();
  });
  const isSwapping = isSaving || outcome === 'done';
  return {
    options:
      bloc.swapOptions.value && !isSwapping ? bloc.buildSwapOptions(bottle.product) : undefined,
    hasFailed: bloc.swapOptions.hasFailed && !isSwapping,
    /** The reason why the latest swap was refused. */
    refusal,
    reload: () => fetchOptions(bottle),
    swapFor: (newProduct: Product) => {
      const { customerSubscription, free, product: replacedProduct } = bottle;
      const swap = { customerSubscription, free, replacedProduct, newProduct };
      change(new SubscriptionEventSwapBottle(swap));
    },
  };
}
