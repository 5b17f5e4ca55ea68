import type { LinkedSubscription } from '../model/subscription/linked_subscription';
import type { ChangeOutcome } from '../services/http/changes';
import { HttpService } from '../services/http_service';
import { followUp } from '../shared/event_origin';
import { Listeners } from '../shared/listeners';
import { singleton } from '../shared/singletons';
import { KeyedSerialQueue } from '../shared/serial_queue';
import { LatestInFlight } from '../shared/in_flight';
import { transferTexts } from '../strings/uk/transfer_texts';
import { BlocEventStateBase } from './bloc_event_state_base';
import type { BlocEvent, Caller } from './bloc_event_state_base';
import { Loadable } from './pieces/loadable';
import { findLinkedSubscriptions } from './subscription/linked_subscriptions';
import { SubscriptionTransfers } from './subscription/subscription_transfers';
import type { SubscriptionTransfer } from './subscription/subscription_transfers';

interface SavedItem {
  readonly id?: number | undefined;
  readonly isLinkedToSubscription?: boolean | undefined;
  linkedCustomerSubscriptions?: (LinkedSubscription | undefined)[] | undefined;
}

export interface RemovalOptions {
  /**
   * Set to check whether subscriptions still use the card or address. If so, the customer has to move them to another
   * one before the removal.
   */
  readonly checkLinkedSubscriptions: boolean;
  readonly fetchAfterRemove: boolean;
}

interface Removal<T> {
  readonly item: T;
  readonly isDefault: boolean;
  readonly options: RemovalOptions;
  readonly caller: Caller;
}

export interface SavedItemsState<T> {
  readonly isFetching?: boolean;
  readonly hasNetworkFailure?: boolean;
  readonly isRemoved?: boolean;
  /** A card or address that can't be removed until its subscriptions have moved to another one. */
  readonly transferring?: T;
  /** Why the back end refused to move the subscriptions to another card or address. */
  readonly refusal?: string | undefined;
}

/**
 * Queues changes of the default card or address, so that the latest choice wins. All pages share the queue: the
 * customer can reopen a page while its change is in flight.
 */
const newDefaults = singleton('customer', () => ({
  queue: new KeyedSerialQueue<string>(),
  inFlight: new LatestInFlight<string, ChangeOutcome>(),
}));

/**
 * Notifies the open pages after a change whose own page was closed while it was in flight. The open pages then reload
 * their lists, which can lack the change.
 */
const openPages = singleton(
  'customer',
  () => new Listeners<{ closedBloc: object; cause: BlocEvent }>(),
);

/**
 * The customer's saved cards or addresses, sorted by the back end. Removals are optimistic: the item disappears at
 * once, and is restored if its removal fails. Ignores stale lists.
 */
export abstract class SavedItemsBloc<
  T extends SavedItem,
  E extends BlocEvent,
  S,
> extends BlocEventStateBase<E, S> {
  private readonly loadedItems = new Loadable<readonly T[]>();
  private readonly removedIds = new Set<number | undefined>();
  private readonly transfers = new SubscriptionTransfers();
  private readonly stopListening = openPages().add(({ cause, closedBloc }) => {
    if (closedBloc.constructor === this.constructor) this.reload(cause);
  });

  /** The fields of a subscription that can hold the id of an item, such as `creditCardId`. */
  protected abstract readonly linkFields: readonly string[];
  protected abstract stateOf(values: SavedItemsState<T>): S;
  protected abstract fetchEvent(): E;

  override dispose(): void {
    this.stopListening();
    super.dispose();
  }

  protected override failureState(): S {
    return this.stateOf({ hasNetworkFailure: true });
  }

  protected get items(): readonly T[] | undefined {
    return this.loadedItems.value?.filter(({ id }) => !this.removedIds.has(id));
  }

  protected load(fetch: () => Promise<readonly T[] | undefined>): AsyncGenerator<S> {
    const { loadedItems } = this;
    return loadedItems.load(fetch, () =>
      this.stateOf({ isFetching: loadedItems.isLoading, hasNetworkFailure: loadedItems.hasFailed }),
    );
  }

  /**
   * Removes an item. With `checkLinkedSubscriptions`, first asks the customer to move the subscriptions that use the
   * item. Reloads the list if the response is lost, or if the removed item was the default one, since another item then
   * becomes the default.
   */
  protected async *remove(
    { caller, isDefault, item, options }: Removal<T>,
    send: () => Promise<ChangeOutcome>,
  ) {
    const { checkLinkedSubscriptions, fetchAfterRemove } = options;
    if (checkLinkedSubscriptions && item.isLinkedToSubscription) {
      yield* this.askToMoveSubscriptions(item, caller);
      return;
    }
    this.removedIds.add(item.id);
    yield this.stateOf({ isFetching: true });
    let outcome: ChangeOutcome | undefined;
    try {
      outcome = await send();
    } finally {
      if (outcome !== 'done') this.removedIds.delete(item.id);
    }
    const isDone = outcome === 'done';
    yield isDone ? this.stateOf({ isRemoved: true }) : this.failureState();
    // `fetchAfterRemove` is set if the item's subscriptions were moved to another item before the removal. Then reload
    // the list even if the removal was refused.
    const isIncomplete = fetchAfterRemove || (isDone ? isDefault : outcome === 'lost');
    if (isIncomplete || this.isDisposed) this.reloadOpenPages(caller.event);
  }

  /**
   * Asks the customer to move the item's subscriptions. Loads them first if the item's record lacks them. If there are
   * none, shows an error and keeps the item.
   */
  private async *askToMoveSubscriptions(item: T, caller: Caller) {
    if (!item.linkedCustomerSubscriptions?.some((each) => each?.id !== undefined)) {
      yield this.stateOf({ isFetching: true });
      const linked = await findLinkedSubscriptions(item.id, this.linkFields, caller);
      if (!linked?.length) {
        if (linked) HttpService.instance().showError(transferTexts.noneFound, caller);
        yield this.failureState();
        if (linked) this.reload(caller.event);
        return;
      }
      item.linkedCustomerSubscriptions = linked;
    }
    yield this.stateOf({ transferring: item });
  }

  /**
   * Moves an item's subscriptions to another item, and then removes the old item, even if the page was closed. Ignores
   * a double tap.
   */
  protected async *transfer(
    { linkedCustomerSubscriptions = [] }: T,
    move: Omit<SubscriptionTransfer, 'ids' | 'fields'>,
    remove: () => AsyncGenerator<S>,
  ) {
    if (this.transfers.isInFlight) return;
    const ids = linkedCustomerSubscriptions.flatMap((each) => each?.id ?? []);
    const transfer = this.transfers.apply({ ids, fields: this.linkFields, ...move });
    yield this.stateOf({ isFetching: true });
    const { outcome, refusal } = await transfer;
    if (outcome === 'done') yield* remove();
    else yield this.stateOf({ hasNetworkFailure: true, refusal });
  }

  private reloadOpenPages(cause: BlocEvent): void {
    if (this.isDisposed) openPages().notify({ closedBloc: this, cause });
    else this.reload(cause);
  }

  private reload(cause: BlocEvent): void {
    this.emitEvent(followUp(this.fetchEvent(), cause));
  }

  protected async *setDefault(
    purpose: string,
    { id }: T,
    { event }: Caller,
    send: () => Promise<ChangeOutcome>,
  ) {
    yield this.stateOf({ isFetching: true });
    const { queue, inFlight } = newDefaults();
    const outcome = await inFlight.share(purpose, id, () => queue.run(purpose, send));
    if (outcome !== 'done') yield this.failureState();
    if (outcome === 'done' || outcome === 'lost') this.reloadOpenPages(event);
  }
}
