import { quietly } from '../../services/http/back_end_call';
import { SubscriptionService } from '../../services/subscription_service';
import type { Caller } from '../bloc_event_state_base';
import type {
  SubscriptionEventFetchSwapBottles,
  SubscriptionEventSwapBottle,
  Swap,
} from '../events/bloc_subscription_event';
import { SubscriptionState } from '../states/bloc_subscription_state';
import type { SubscriptionBloc } from '../subscription_bloc';
import type { SubscriptionStore } from './subscription_store';

type States = AsyncGenerator<SubscriptionState>;

const failed = () => new SubscriptionState({ hasNetworkFailure: true });

/** Lets the customer change single bottles of a next case. */
export class BottleSwaps {
  constructor(
    private readonly bloc: SubscriptionBloc,
    private readonly store: SubscriptionStore,
  ) {}

  async *fetch(event: SubscriptionEventFetchSwapBottles): States {
    const { bloc } = this;
    const { customerSubscription, free } = event;
    yield new SubscriptionState({ isFetchingSwapBottles: true });
    const service = SubscriptionService.instance();
    const options = await service.fetchSwapOptions(customerSubscription, free, { event, bloc });
    if (options) bloc.swapOptions = options;
    yield options ? new SubscriptionState() : failed();
  }

  async *swap(event: SubscriptionEventSwapBottle): States {
    yield new SubscriptionState({ isSwappingBottle: true });
    const caller = { event, bloc: this.bloc };
    const holds = this.lookFor(event.swap, caller);
    const outcome = await SubscriptionService.instance().swapBottle(event.swap, caller, { holds });
    yield outcome === 'done' ? new SubscriptionState({ swapped: true, isLoaded: true }) : failed();
  }

  /** Finds out later whether the case has one more of the new bottle than now. */
  private lookFor(swap: Swap, caller: Caller): () => Promise<boolean | undefined> {
    const { id } = swap.customerSubscription;
    const before = this.countOf(swap);
    return async () => {
      if (id === undefined || before === undefined) return undefined;
      const wines = await this.store.loadNextCase(id, caller, quietly);
      return wines && this.countOf(swap)! > before;
    };
  }

  private countOf({ customerSubscription, free = false, newProduct }: Swap): number | undefined {
    const wines = this.bloc.subscriptionWinesCache.get(customerSubscription.id ?? -1);
    return wines?.batchCase?.batchCaseLines
      ?.filter((line) => line.product?.id === newProduct.id && (line.free ?? false) === free)
      .reduce((sum, { quantity = 1 }) => sum + quantity, 0);
  }
}
