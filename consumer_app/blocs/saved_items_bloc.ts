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
import { findLinkedSubscriptions } from './subscription/find_linked_subscriptions';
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
 * Makes the open pages reload their lists after a change. Used if the page that sent the change was closed before the
 * response arrived: the customer may have reopened it.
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

  /** The names of a subscription's fields that can contain the id of the card or address, such as `creditCardId`. */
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
   * Removes a card or address. If subscriptions still use it and `checkLinkedSubscriptions` is set, only asks the
   * customer to move them to another one.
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
    // Reload the list after a lost response, or if the default item was removed, since another one becomes the default.
    // Always reload it if subscriptions were moved before the removal (`fetchAfterRemove`).
    const isIncomplete = fetchAfterRemove || (isDone ? isDefault : outcome === 'lost');
    if (isIncomplete || this.isDisposed) this.reloadOpenPages(caller.event);
  }

  /**
   * Asks the customer to move the subscriptions that use a card or address. Loads them if its record lacks them. If
   * none are found, although the record says that there are some, shows an error and removes nothing.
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
   * Moves the subscriptions of a card or address to another one, and then removes the old one. Continues even if the
   * page is closed. Ignores a double tap.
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
