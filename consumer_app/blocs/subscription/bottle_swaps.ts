import { SubscriptionService } from '../../services/subscription_service';
import { Answers } from '../pieces/answers';
import type { SubscriptionEventFetchSwapBottles } from '../events/bloc_subscription_event';
import { SubscriptionState } from '../states/bloc_subscription_state';
import type { SubscriptionBloc } from '../subscription_bloc';

/** Loads what can take the place of a bottle. Only what was asked for last counts, however late it comes. */
export class BottleSwaps {
  private readonly answers = new Answers();

  constructor(private readonly bloc: SubscriptionBloc) {}

  async *fetch(event: SubscriptionEventFetchSwapBottles): AsyncGenerator<SubscriptionState> {
    const { bloc } = this;
    const { customerSubscription, free } = event;
    const { isLatest } = this.answers.begin();
    // Those from before can name a bottle that is in the case by now.
    bloc.swapOptions = undefined;
    bloc.haveSwapOptionsFailed = false;
    yield new SubscriptionState({ isFetchingSwapBottles: true });
    const service = SubscriptionService.instance();
    const options = await service.fetchSwapOptions(customerSubscription, free, { event, bloc });
    if (!isLatest()) return;
    if (options) bloc.swapOptions = options;
    bloc.haveSwapOptionsFailed = !options;
    yield new SubscriptionState({ hasNetworkFailure: !options });
  }
}
