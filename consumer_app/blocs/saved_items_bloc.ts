import type { LinkedSubscription } from '../model/subscription/linked_subscription';
import type { ChangeOutcome } from '../services/http/changes';
import { HttpService } from '../services/http_service';
import { Listeners } from '../shared/listeners';
import { singleton } from '../shared/singletons';
import { KeyedSerialQueue } from '../shared/serial_queue';
import { LatestInFlight } from '../shared/in_flight';
import { transferTexts } from '../strings/uk/transfer_texts';
import { BlocEventStateBase } from './bloc_event_state_base';
import type { BlocEvent, Caller } from './bloc_event_state_base';
import { Loadable } from './pieces/loadable';
import { findLinked } from './subscription/linked_subscriptions';
import { SubscriptionMoves } from './subscription/subscription_moves';
import type { Move } from './subscription/subscription_moves';

interface SavedItem {
  readonly id?: number | undefined;
  readonly isLinkedToSubscription?: boolean | undefined;
  linkedCustomerSubscriptions?: (LinkedSubscription | undefined)[] | undefined;
}

export interface RemovalOptions {
  /** What subscriptions use stays, and the customer is asked to move them first. */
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
  /** Cannot be removed before its subscriptions have moved to another one. */
  readonly transferring?: T;
  /** Why they could not. */
  readonly refusal?: string | undefined;
}

/** The last one that was chosen stays, also where the page is opened again meanwhile. */
const newDefaults = singleton('customer', () => ({
  queue: new KeyedSerialQueue<string>(),
  inFlight: new LatestInFlight<string, ChangeOutcome>(),
}));

/** Hear what came of a change whose page had been left: the next one may have loaded before it was made. */
const laterPages = singleton('customer', () => new Listeners<object>());

/**
 * What a customer has saved, in the back end's order. Something that is being removed is out of sight at
 * once, and back in its place if that fails. A list that was asked for earlier never replaces a newer one.
 */
export abstract class SavedItemsBloc<
  T extends SavedItem,
  E extends BlocEvent,
  S,
> extends BlocEventStateBase<E, S> {
  private readonly loaded = new Loadable<readonly T[]>();
  private readonly removed = new Set<number | undefined>();
  private readonly moves = new SubscriptionMoves();
  private readonly stopListening = laterPages().add((left) => {
    if (left.constructor === this.constructor) this.reload();
  });

  /** The values of a subscription that can stand for such an item. */
  protected abstract readonly linkNames: readonly string[];
  protected abstract stateOf(values: SavedItemsState<T>): S;
  /** Sends the event that loads the list. */
  protected abstract reload(): void;

  override dispose(): void {
    this.stopListening();
    super.dispose();
  }

  protected override failureState(): S {
    return this.stateOf({ hasNetworkFailure: true });
  }

  protected get items(): readonly T[] | undefined {
    return this.loaded.value?.filter(({ id }) => !this.removed.has(id));
  }

  protected load(fetch: () => Promise<readonly T[] | undefined>): AsyncGenerator<S> {
    const { loaded } = this;
    return loaded.load(fetch, () =>
      this.stateOf({ isFetching: loaded.isLoading, hasNetworkFailure: loaded.hasFailed }),
    );
  }

  /** Loads the list again where the removal changed more of it, or may have been made without an answer. */
  protected async *remove(
    { caller, isDefault, item, options }: Removal<T>,
    send: () => Promise<ChangeOutcome>,
  ) {
    const { checkLinkedSubscriptions, fetchAfterRemove } = options;
    if (checkLinkedSubscriptions && item.isLinkedToSubscription) {
      yield* this.askForOther(item, caller);
      return;
    }
    this.removed.add(item.id);
    yield this.stateOf({ isFetching: true });
    let outcome: ChangeOutcome | undefined;
    try {
      outcome = await send();
    } finally {
      if (outcome !== 'done') this.removed.delete(item.id);
    }
    const isDone = outcome === 'done';
    yield isDone ? this.stateOf({ isRemoved: true }) : this.failureState();
    // The session has expired, so a reload would open the login page.
    if (outcome === 'givenUp') return;
    // Its subscriptions may have moved before the removal was refused.
    const isIncomplete = fetchAfterRemove || (isDone ? isDefault : outcome === 'lost');
    if (isIncomplete || this.isDisposed) this.loadAgain();
  }

  /** Some records leave out which subscriptions have to move. Without any to move the item stays. */
  private async *askForOther(item: T, caller: Caller) {
    if (!item.linkedCustomerSubscriptions?.some((each) => each?.id !== undefined)) {
      yield this.stateOf({ isFetching: true });
      const linked = await findLinked(item.id, this.linkNames, caller);
      if (!linked?.length) {
        if (linked) HttpService.instance().tellCustomer(transferTexts.noneFound, caller);
        yield this.failureState();
        if (linked) this.reload();
        return;
      }
      item.linkedCustomerSubscriptions = linked;
    }
    yield this.stateOf({ transferring: item });
  }

  /** Moves what uses an item, and then removes it, also for who has left the page. A second tap does nothing. */
  protected async *transfer(
    { linkedCustomerSubscriptions = [] }: T,
    move: Omit<Move, 'ids' | 'names'>,
    remove: () => AsyncGenerator<S>,
  ) {
    if (this.moves.isInFlight) return;
    const ids = linkedCustomerSubscriptions.flatMap((each) => each?.id ?? []);
    const moving = this.moves.make({ ids, names: this.linkNames, ...move });
    yield this.stateOf({ isFetching: true });
    const { outcome, refusal } = await moving;
    if (outcome === 'done') yield* remove();
    else yield this.stateOf({ hasNetworkFailure: true, refusal });
  }

  private loadAgain(): void {
    if (this.isDisposed) laterPages().notify(this);
    else this.reload();
  }

  protected async *setDefault(purpose: string, { id }: T, send: () => Promise<ChangeOutcome>) {
    yield this.stateOf({ isFetching: true });
    const { queue, inFlight } = newDefaults();
    const outcome = await inFlight.share(purpose, id, () => queue.run(purpose, send));
    if (outcome !== 'done') yield this.failureState();
    if (outcome === 'done' || outcome === 'lost') this.loadAgain();
  }
}
