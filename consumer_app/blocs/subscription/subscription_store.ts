import type { CustomerSubscription } from '../../model/subscription/customer_subscription';
import type { SubscriptionWinesResponse } from '../../model/subscription/subscription_wines_response';
import type { SubscriptionsResponse } from '../../model/subscription/subscriptions_response';
import { SubscriptionService } from '../../services/subscription_service';
import type { BackgroundOptions } from '../../services/subscription_service';
import { RevisionTracker } from '../../shared/revision_tracker';
import { assignDefined } from '../../shared/defined_entries';
import type { Caller } from '../bloc_event_state_base';
import { HomeEventSetNextCase } from '../events/bloc_home_event';
import { HomeBloc } from '../home_bloc';
import { RequestSequence } from '../pieces/request_sequence';
import { Reservations } from './reservations';

const always = () => true;

export const withId = <T extends { id?: number }>(
  all: readonly T[] | undefined,
  id: number | undefined,
): T | undefined => (id === undefined ? undefined : all?.find((each) => each.id === id));

interface LoadOptions extends BackgroundOptions {
  /** Called when the response arrives. Return false to drop the response. */
  readonly isWanted?: () => boolean;
}

export interface TransferredSubscriptions {
  readonly ids: readonly number[];
  /** The fields of subscriptions and next cases that can contain the id of the card or address. */
  readonly fields: readonly string[];
  readonly from: number | undefined;
  readonly to: number | undefined;
}

/** The customer's subscriptions and their next cases. Keeps each record until a newer one has loaded. */
export class SubscriptionStore {
  subscriptionsResponse: SubscriptionsResponse | undefined;
  /** The next cases, by the id of the customer's subscription. A case that failed to load has the value `undefined`. */
  readonly subscriptionWinesCache = new Map<number, SubscriptionWinesResponse | undefined>();
  private readonly listRequests = new RequestSequence();
  private readonly changes = new RevisionTracker();
  private readonly caseRequests = new Map<number, RequestSequence>();

  listedSubscription(id: number | undefined): CustomerSubscription | undefined {
    return withId(this.subscriptionsResponse?.customerSubscriptionList, id);
  }

  /** Returns the latest record of a subscription. Views can hold an older one. */
  subscriptionWithId(id: number | undefined): CustomerSubscription | undefined {
    const nextCase = id === undefined ? undefined : this.subscriptionWinesCache.get(id);
    return nextCase?.customerSubscription ?? this.listedSubscription(id);
  }

  /**
   * Loads the list of subscriptions. If a later request has finished first, returns the list from that request. Returns
   * `undefined` if the request fails, or if `isWanted` returns false.
   */
  async loadList(
    caller: Caller,
    { isWanted = always, ...options }: LoadOptions = {},
  ): Promise<SubscriptionsResponse | undefined> {
    const request = this.listRequests.begin();
    const revision = this.changes.now();
    const response = await SubscriptionService.instance().fetchCustomerSubscriptions(
      caller,
      options,
    );
    if (!response || !isWanted()) return undefined;
    // If a change was applied during the request, the response can have the previous settings: load the list again.
    if (this.changes.hasChangedSince(revision))
      return this.loadList(caller, { isWanted, ...options });
    // Keep the loaded list if a response has none, which can be due to a server error.
    const isKnown = this.subscriptionsResponse?.customerSubscriptionList !== undefined;
    if ((response.customerSubscriptionList || !isKnown) && request.accept()) {
      this.subscriptionsResponse = response;
      Reservations.instance().updateFrom(response.customerSubscriptionList ?? []);
      for (const { id } of response.customerSubscriptionList ?? []) this.shareSubscription(id);
    }
    return this.subscriptionsResponse;
  }

  /**
   * Loads the next case of a subscription. If a later request has finished first, returns the case from that request.
   * Returns `undefined` if the request fails, or if `isWanted` returns false.
   */
  async loadNextCase(
    id: number,
    caller: Caller,
    { isWanted = always, ...options }: LoadOptions = {},
  ): Promise<SubscriptionWinesResponse | undefined> {
    const { subscriptionWinesCache: cache } = this;
    if (!cache.get(id)) cache.delete(id);
    const requests = this.caseRequests.get(id) ?? new RequestSequence();
    this.caseRequests.set(id, requests);
    const request = requests.begin();
    const winesResponse = await SubscriptionService.instance().fetchSubscriptionWines(
      id,
      caller,
      options,
    );
    // Ignore a response with the case of another subscription.
    const wines = winesResponse?.customerSubscription?.id === id ? winesResponse : undefined;
    if (!isWanted()) return undefined;
    if (wines && request.accept()) {
      const listed = this.listedSubscription(id);
      if (listed && wines.customerSubscription) assignDefined(listed, wines.customerSubscription);
      cache.set(id, wines);
      this.shareSubscription(id);
      HomeBloc.instance().emitEvent(new HomeEventSetNextCase(wines));
    } else if (!cache.has(id) && request.isLatest()) cache.set(id, undefined);
    return wines && cache.get(id);
  }

  /**
   * Makes the list of subscriptions and the loaded next case share one record of the subscription. A change then shows
   * in both.
   */
  shareSubscription(id: number | undefined): void {
    const { subscriptionWinesCache } = this;
    const wines = id === undefined ? undefined : subscriptionWinesCache.get(id);
    const listed = this.listedSubscription(id);
    if (wines && listed) wines.customerSubscription = listed;
  }

  /**
   * Updates all loaded records of a subscription after a change. `response` is the subscription that the back end has
   * returned, if any. Reloads in flight become stale, since they can return the previous settings.
   */
  applyChange(
    id: number,
    subscription: CustomerSubscription,
    response?: CustomerSubscription,
  ): void {
    const records = new Set([
      subscription,
      this.subscriptionWithId(id),
      this.listedSubscription(id),
    ]);
    // The response can lack unchanged values, so keep the current ones.
    for (const each of records) if (each && response) assignDefined(each, response);
    Reservations.instance().updateFrom([this.subscriptionWithId(id) ?? subscription]);
    this.changes.recordChange();
    const nextCase = this.subscriptionWinesCache.get(id);
    if (!nextCase) return;
    this.caseRequests.get(id)?.invalidate();
    if (nextCase.customerSubscription?.isCancelled)
      HomeBloc.instance().emitEvent(new HomeEventSetNextCase(nextCase));
  }

  /** Updates the loaded records after subscriptions were moved from one card or address to another. */
  applyTransfer({ fields, from, ids, to }: TransferredSubscriptions): void {
    for (const id of ids) {
      const subscription = this.subscriptionWithId(id);
      const nextCase = this.subscriptionWinesCache.get(id);
      for (const record of [subscription, nextCase?.batchMembership]) {
        const previous = Object.entries(record ?? {}).filter(
          ([name, value]) => fields.includes(name) && value === from,
        );
        if (record) Object.assign(record, Object.fromEntries(previous.map(([name]) => [name, to])));
      }
      if (subscription) this.applyChange(id, subscription);
    }
  }
}
