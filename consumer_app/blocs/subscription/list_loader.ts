import type { SubscriptionsResponse } from '../../model/subscription/subscriptions_response';
import type { WinePlanModel } from '../../model/wine_plan/wine_plan_model';
import { silent } from '../../services/http/back_end_call';
import { SubscriptionService } from '../../services/subscription_service';
import type { BackgroundOptions } from '../../services/subscription_service';
import { merge } from '../../shared/merge';
import type { Caller, EventReceiver } from '../bloc_event_state_base';
import type { SubscriptionEventFetch } from '../events/bloc_subscription_event';
import { SubscriptionState } from '../states/bloc_subscription_state';
import { RequestSequence } from '../pieces/request_sequence';
import type { SubscriptionStore } from './subscription_store';

type States = AsyncGenerator<SubscriptionState>;

/** A request for the list. `isLatest` returns false once a newer one has begun. */
interface Request extends Caller {
  readonly isLatest: () => boolean;
  readonly options: BackgroundOptions;
}

const loadedState = () => new SubscriptionState({ isLoaded: true });

/**
 * Loads the customer's subscriptions. Shows the list first, then adds each next case and the wine plan as they arrive.
 */
export class ListLoader {
  hasFailed = false;
  /** The customer's wine plan, if they have one. Wine plans are the older kind of subscription. */
  winePlanModel: WinePlanModel | undefined;
  private readonly listRequests = new RequestSequence();
  private readonly planRequests = new RequestSequence();

  constructor(
    private readonly bloc: EventReceiver,
    private readonly store: SubscriptionStore,
  ) {}

  async *fetch(event: SubscriptionEventFetch): States {
    const { bloc, store } = this;
    const { isLatest } = this.listRequests.begin();
    // If the session has expired, prompt for the password instead of opening the login page, which would close the list
    // that the customer is reading.
    const allowReauthCancel = event.isSilent || store.subscriptionsResponse !== undefined;
    const options = { ...(event.isSilent && silent), allowReauthCancel };
    const request: Request = { event, bloc, isLatest, options };
    this.hasFailed = false;
    yield new SubscriptionState({ isFetching: true });
    const list = store.loadList(request, { isWanted: isLatest, ...request.options });
    for await (const state of merge([this.showList(list, request), this.showPlan(list, request)])) {
      if (!request.isLatest()) return;
      yield state;
    }
  }

  /**
   * Marks the list as failed. Also marks next cases that are still loading for an earlier list, because their responses
   * will be ignored.
   */
  markFailed(): void {
    const { subscriptionsResponse, subscriptionWinesCache: nextCases } = this.store;
    this.hasFailed = true;
    for (const { id } of subscriptionsResponse?.runningSubscriptions ?? []) {
      if (id !== undefined && !nextCases.has(id)) nextCases.set(id, undefined);
    }
  }

  /** Updates the loaded wine plan after the customer has changed it. `undefined` removes the plan. */
  updatePlan(values: Partial<WinePlanModel> | undefined): void {
    const { winePlanModel } = this;
    // Drop responses that are still in flight: they can contain the previous plan.
    this.planRequests.invalidate();
    this.winePlanModel = values && winePlanModel && Object.assign(winePlanModel, values);
  }

  private async *showList(
    list: Promise<SubscriptionsResponse | undefined>,
    request: Request,
  ): States {
    const response = await list;
    if (!request.isLatest()) return;
    if (!response) {
      this.markFailed();
      yield new SubscriptionState({ hasNetworkFailure: true });
      return;
    }
    yield loadedState();
    const ids = response.runningSubscriptions.flatMap(({ id }) => id ?? []);
    yield* merge(ids.map((id) => this.showNextCase(id, request)));
  }

  private async *showNextCase(id: number, request: Request): States {
    const { isLatest, options } = request;
    await this.store.loadNextCase(id, request, { isWanted: isLatest, ...options });
    this.store.shareSubscription(id);
    yield loadedState();
  }

  /** Loads the wine plan. Ignores a failure, as the list is usable without it. */
  private async *showPlan(list: Promise<unknown>, request: Request): States {
    const planRequest = this.planRequests.begin();
    const plan = await SubscriptionService.instance().fetchWinePlanModel(request, silent);
    if (!plan || !request.isLatest() || !planRequest.accept()) return;
    this.winePlanModel = plan.container && plan;
    if (await list) yield loadedState();
  }
}
