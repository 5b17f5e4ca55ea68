import { SubscriptionService } from '../../services/subscription_service';
import type {
  SubscriptionEventFetchSwapBottles,
  SubscriptionEventSwapBottle,
} from '../events/bloc_subscription_event';
import { SubscriptionState } from '../states/bloc_subscription_state';
import type { SubscriptionBloc } from '../subscription_bloc';

type States = AsyncGenerator<SubscriptionState>;

const failed = () => new SubscriptionState({ hasNetworkFailure: true });

/** Lets the customer change single bottles of a next case. */
export class BottleSwaps {
  constructor(private readonly bloc: SubscriptionBloc) {}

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
    const { bloc } = this;
    yield new SubscriptionState({ isSwappingBottle: true });
    const isDone = await SubscriptionService.instance().swapBottle(event.swap, { event, bloc });
    yield isDone ? new SubscriptionState({ swapped: true, isLoaded: true }) : failed();
  }
}
