import type { CustomerSubscription } from '../../model/subscription/customer_subscription';
import type { SubscriptionWinesResponse } from '../../model/subscription/subscription_wines_response';
import type { SubscriptionsResponse } from '../../model/subscription/subscriptions_response';
import { SubscriptionService } from '../../services/subscription_service';
import type { RequestOptions } from '../../services/subscription_service';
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

interface LoadOptions extends RequestOptions {
  /** Asked when the answer is there. */
  readonly isWanted?: () => boolean;
}

export interface MovedSubscriptions {
  readonly ids: readonly number[];
  /** The values that name a card or an address. */
  readonly names: readonly string[];
  readonly from: number | undefined;
  readonly to: number | undefined;
}

/** The customer's subscriptions and their next cases. Each record stays until a newer one has been loaded. */
export class SubscriptionStore {
  subscriptionsResponse: SubscriptionsResponse | undefined;
  /** By the id of the customer's subscription. An entry without a value has failed to load. */
  readonly subscriptionWinesCache = new Map<number, SubscriptionWinesResponse | undefined>();
  private readonly lists = new RequestSequence();
  private readonly changes = new RevisionTracker();
  private readonly nextCases = new Map<number, RequestSequence>();

  listedSubscription(id: number | undefined): CustomerSubscription | undefined {
    return withId(this.subscriptionsResponse?.customerSubscriptionList, id);
  }

  /** As it is now: whoever shows one may hold an older record of it. */
  subscriptionWithId(id: number | undefined): CustomerSubscription | undefined {
    const nextCase = id === undefined ? undefined : this.subscriptionWinesCache.get(id);
    return nextCase?.customerSubscription ?? this.listedSubscription(id);
  }

  /** The newest list, which can be that of another request. Nothing when this one has failed. */
  async loadList(
    caller: Caller,
    { isWanted = always, ...options }: LoadOptions = {},
  ): Promise<SubscriptionsResponse | undefined> {
    const answer = this.lists.begin();
    const asked = this.changes.now();
    const response = await SubscriptionService.instance().fetchCustomerSubscriptions(
      caller,
      options,
    );
    if (!response || !isWanted()) return undefined;
    // It could still have the former settings, but also a new address.
    if (this.changes.hasChangedSince(asked)) return this.loadList(caller, { isWanted, ...options });
    // Without a list it can be a server's error, which takes nothing away from a loaded one.
    const isKnown = this.subscriptionsResponse?.customerSubscriptionList !== undefined;
    if ((response.customerSubscriptionList || !isKnown) && answer.keep()) {
      this.subscriptionsResponse = response;
      Reservations.instance().hold(response.customerSubscriptionList ?? []);
      for (const { id } of response.customerSubscriptionList ?? []) this.shareSubscription(id);
    }
    return this.subscriptionsResponse;
  }

  /** The newest next case. One that failed leaves an entry without a value, if there was none before. */
  async loadNextCase(
    id: number,
    caller: Caller,
    { isWanted = always, ...options }: LoadOptions = {},
  ): Promise<SubscriptionWinesResponse | undefined> {
    const { subscriptionWinesCache: cache } = this;
    if (!cache.get(id)) cache.delete(id);
    const answers = this.nextCases.get(id) ?? new RequestSequence();
    this.nextCases.set(id, answers);
    const answer = answers.begin();
    const reply = await SubscriptionService.instance().fetchSubscriptionWines(id, caller, options);
    // The case of another subscription is none of this one's.
    const wines = reply?.customerSubscription?.id === id ? reply : undefined;
    if (!isWanted()) return undefined;
    if (wines && answer.keep()) {
      const listed = this.listedSubscription(id);
      if (listed && wines.customerSubscription) assignDefined(listed, wines.customerSubscription);
      cache.set(id, wines);
      this.shareSubscription(id);
      HomeBloc.instance().emitEvent(new HomeEventSetNextCase(wines));
    } else if (!cache.has(id) && answer.isLatest()) cache.set(id, undefined);
    return wines && cache.get(id);
  }

  /** The list and the next case share one object, so that a change of it shows in both. */
  shareSubscription(id: number | undefined): void {
    const { subscriptionWinesCache } = this;
    const wines = id === undefined ? undefined : subscriptionWinesCache.get(id);
    const listed = this.listedSubscription(id);
    if (wines && listed) wines.customerSubscription = listed;
  }

  /**
   * Takes over what a newer answer says of a subscription, wherever it is held. What was asked for before counts
   * no longer: it could still have the former settings.
   */
  keepChange(id: number, given: CustomerSubscription, newer?: CustomerSubscription): void {
    const held = new Set([given, this.subscriptionWithId(id), this.listedSubscription(id)]);
    // An answer can lack what does not change.
    for (const each of held) if (each && newer) assignDefined(each, newer);
    Reservations.instance().hold([this.subscriptionWithId(id) ?? given]);
    this.changes.note();
    const nextCase = this.subscriptionWinesCache.get(id);
    if (!nextCase) return;
    this.nextCases.get(id)?.begin().keep();
    if (nextCase.customerSubscription?.isCancelled)
      HomeBloc.instance().emitEvent(new HomeEventSetNextCase(nextCase));
  }

  /** Subscriptions have moved from one card or address to another, which the next change of each must name. */
  keepMove({ from, ids, names, to }: MovedSubscriptions): void {
    for (const id of ids) {
      const subscription = this.subscriptionWithId(id);
      const nextCase = this.subscriptionWinesCache.get(id);
      for (const record of [subscription, nextCase?.batchMembership]) {
        const former = Object.entries(record ?? {}).filter(
          ([name, value]) => names.includes(name) && value === from,
        );
        if (record) Object.assign(record, Object.fromEntries(former.map(([name]) => [name, to])));
      }
      if (subscription) this.keepChange(id, subscription);
    }
  }
}
