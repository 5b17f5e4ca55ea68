import type { CustomerSubscription } from '../../model/subscription/customer_subscription';
import type { SubscriptionWinesResponse } from '../../model/subscription/subscription_wines_response';
import { HeapService } from '../../services/heap_service';
import { SubscriptionService } from '../../services/subscription_service';
import type { EventReceiver } from '../bloc_event_state_base';
import type {
  SubscriptionEventFetchFirstWithCode,
  SubscriptionEventFetchWines,
} from '../events/bloc_subscription_event';
import { SubscriptionState } from '../states/bloc_subscription_state';
import type { SubscriptionStore } from './subscription_store';

type States = AsyncGenerator<SubscriptionState>;

const failedState = () => new SubscriptionState({ hasNetworkFailure: true });

/** Loads the next case of a single subscription. */
export class NextCaseLoader {
  /**
   * The customer's subscriptions, by the code of the subscription offer, such as "VELLARA". `undefined` if none was
   * found.
   */
  readonly subscriptionsByCode = new Map<string, CustomerSubscription | undefined>();

  constructor(
    private readonly bloc: EventReceiver,
    private readonly store: SubscriptionStore,
  ) {}

  async *fetch(event: SubscriptionEventFetchWines): States {
    const { bloc, store } = this;
    const { customerSubscription: known, refresh, subscriptionId } = event;
    if (!refresh && known?.id !== undefined) return;
    const caller = { event, bloc };
    yield new SubscriptionState({ isFetchingSubscription: true });

    const isListKnown = known?.id !== undefined && store.subscriptionsResponse !== undefined;
    const list = isListKnown ? store.subscriptionsResponse : store.loadList(caller);
    const id = known?.id ?? (await list)?.firstSubscriptionWithId(subscriptionId)?.id;
    if (id === undefined) {
      yield failedState();
      return;
    }
    yield new SubscriptionState({ isFetchingSubscriptionWines: true });
    const subscriptionWines = await store.loadNextCase(id, caller);
    if (!subscriptionWines || !(await list)) {
      yield failedState();
      return;
    }
    fillGaps(subscriptionWines.customerSubscription, known);
    trackView(subscriptionWines);
    yield new SubscriptionState({ isLoaded: true, subscriptionWines });
  }

  /** Finds the customer's subscription by the code of its offer, and loads its next case. */
  async *fetchFirstWithCode(event: SubscriptionEventFetchFirstWithCode): States {
    const { bloc, store, subscriptionsByCode } = this;
    const { code } = event;
    const caller = { event, bloc };
    if (!subscriptionsByCode.get(code)) subscriptionsByCode.delete(code);
    yield new SubscriptionState({ isFetchingSubscription: true });
    const [subscription, list] = await Promise.all([
      SubscriptionService.instance().fetchSubscriptionByCode(code, caller),
      store.loadList(caller, { allowReauthCancel: 'resend' }),
    ]);
    const found = subscription && list?.firstSubscriptionWithId(subscription.id);
    if (found || !subscriptionsByCode.has(code)) subscriptionsByCode.set(code, found);
    if (found?.id === undefined) {
      yield failedState();
      return;
    }
    yield new SubscriptionState({ isFetchingSubscriptionWines: true });
    const subscriptionWines = await store.loadNextCase(found.id, caller);
    store.shareSubscription(found.id);
    yield subscriptionWines
      ? new SubscriptionState({ subscription, subscriptionWines })
      : failedState();
  }
}

/**
 * Copies values such as the product from the `known` subscription, since the response for a next case can lack them.
 */
function fillGaps(
  subscription: CustomerSubscription | undefined,
  known: CustomerSubscription | undefined,
): void {
  if (!subscription || !known) return;
  subscription.mobileProduct ??= known.mobileProduct;
  for (const choices of ['subscriptionFrequencies', 'pricePoints', 'definedSplitTypes'] as const) {
    if (!subscription[choices]?.length) Object.assign(subscription, { [choices]: known[choices] });
  }
}

function trackView(wines: SubscriptionWinesResponse): void {
  const { batchMembership, customerSubscription } = wines;
  HeapService.instance().track('view_subscription_detail', {
    properties: () => ({
      subscription_name: customerSubscription?.mobileProduct?.familyName,
      next_order_due_date: wines.formattedNextOrderDueDate,
      next_case_ready: String(wines.nextCaseReady),
      quantity: String(customerSubscription?.quantity ?? null),
      can_skip: String(wines.canSkipSubscription),
      can_postpone: String(wines.canPostponeSubscription),
      cases_status_code: batchMembership?.batchRun?.casesStatusCode,
      batch_membership_status_code: batchMembership?.statusCode,
    }),
  });
}
