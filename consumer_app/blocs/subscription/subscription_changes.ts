import { readModifyWrite } from '../../services/http/read_modify_write';
import type { ChangeOutcome } from '../../services/http/changes';
import { silent } from '../../services/http/back_end_call';
import { showRefusal } from '../../services/http/result';
import { HttpService } from '../../services/http_service';
import type { SubscriptionChangeOptions } from '../../services/subscription_change_service';
import { SubscriptionService } from '../../services/subscription_service';
import type { BackgroundOptions } from '../../services/subscription_service';
import { reportError } from '../../shared/error_reporter';
import { KeyedSerialQueue } from '../../shared/serial_queue';
import { definedItems } from '../../shared/defined_items';
import { BlocEvent } from '../bloc_event_state_base';
import type { Caller, EventReceiver } from '../bloc_event_state_base';
import {
  SubscriptionEventCancel,
  SubscriptionEventCancelFeedback,
} from '../events/bloc_subscription_change_event';
import type { SubscriptionChangeEvent } from '../events/bloc_subscription_change_event';
import { IdempotentChanges } from '../pieces/idempotent_changes';
import { SubscriptionState } from '../states/bloc_subscription_state';
import { ChangeSteps } from './change_steps';
import type { ChangeStep } from './change_steps';
import { refusalFor } from './refusal_for';
import { ShownCase } from './shown_case';
import { sendsAddress, stepsOf } from './steps_of_event';
import type { SubscriptionStore } from './subscription_store';

export interface ChangeProgress {
  /** The result of the change. `undefined` while the change is in flight. */
  readonly outcome?: ChangeOutcome;
  /** The reason for a refusal, to be shown where the customer made the change. Other errors appear in a dialog. */
  readonly refusal?: string;
}

/**
 * Sends the customer's changes, one at a time for each subscription. Many requests contain all settings of the
 * subscription, and would undo a change that is sent at the same time.
 */
export class SubscriptionChanges {
  private readonly progress = new WeakMap<SubscriptionChangeEvent, ChangeProgress>();
  private readonly inFlight = new Map<SubscriptionChangeEvent, Promise<ChangeProgress>>();
  /** The case that the customer saw when making each change. "Retry" must not apply the change to a later case. */
  private readonly shownCases = new WeakMap<SubscriptionChangeEvent, ShownCase>();
  private readonly queue = new KeyedSerialQueue<number>();
  private readonly idempotentChanges = new IdempotentChanges<ChangeStep>();

  constructor(
    private readonly bloc: EventReceiver,
    private readonly store: SubscriptionStore,
  ) {}

  progressOf(event: SubscriptionChangeEvent | undefined): ChangeProgress | undefined {
    return event && this.progress.get(event);
  }

  /** Sends a change. If the same change is already in flight, waits for its result instead. */
  async *apply(event: SubscriptionChangeEvent): AsyncGenerator<SubscriptionState> {
    const { id } = event.customerSubscription;
    if (id === undefined) throw new Error('This subscription has no id');
    const existing = this.findSameInFlight(event);
    if (existing) {
      this.progress.set(event, {});
      const shared = await existing;
      this.progress.set(event, shared);
      yield new SubscriptionState({ change: event, outcome: shared.outcome });
      return;
    }
    this.progress.set(event, {});
    const shownCase =
      this.shownCases.get(event) ?? new ShownCase(this.store.subscriptionWinesCache.get(id));
    this.shownCases.set(event, shownCase);
    const sending = this.queue.run(id, () => this.sendAll(id, event, shownCase));
    this.inFlight.set(event, sending);
    yield new SubscriptionState({ change: event });
    const progress = await sending;
    this.inFlight.delete(event);
    this.progress.set(event, progress);
    const { outcome } = progress;
    const isLoaded = outcome === 'done';
    yield new SubscriptionState({ change: event, outcome, isLoaded, hasNetworkFailure: !isLoaded });

    // Reload the next case, because the back end derives values from the change, such as the next date.
    const mayHaveChanged = isLoaded || outcome === 'lost';
    if (!mayHaveChanged || this.store.subscriptionWithId(id)?.isCancelled) return;
    const load = () => this.store.loadNextCase(id, this.callerOf(event), silent);
    let subscriptionWines = await load();
    if (!subscriptionWines) {
      await HttpService.instance().connection.waitForReconnection();
      subscriptionWines = await load();
    }
    if (subscriptionWines) yield new SubscriptionState({ isLoaded: true, subscriptionWines });
  }

  /**
   * Returns the change in flight that `event` repeats. Only checks the latest change of the same kind: if the customer
   * selects A, then B, then A, all three changes are sent.
   */
  private findSameInFlight(event: SubscriptionChangeEvent): Promise<ChangeProgress> | undefined {
    const latest = [...this.inFlight].findLast(
      ([other]) =>
        other.constructor === event.constructor &&
        other.customerSubscription.id === event.customerSubscription.id,
    );
    return latest && isSame(event, latest[0]) ? latest[1] : undefined;
  }

  private callerOf = (event: SubscriptionChangeEvent): Caller => ({ event, bloc: this.bloc });

  /**
   * Sends the requests of a change until one fails. Treats an exception as a lost response, so that the change doesn't
   * stay in flight.
   */
  private async sendAll(
    id: number,
    event: SubscriptionChangeEvent,
    shownCase: ShownCase,
  ): Promise<ChangeProgress> {
    try {
      const steps = new ChangeSteps(this.store, id, event.customerSubscription, shownCase);
      for (const step of stepsOf(event, steps)) {
        const progress = await this.send(id, event, step);
        if (progress.outcome !== 'done') return progress;
      }
      return { outcome: 'done' };
    } catch (error) {
      reportError(error);
      return { outcome: 'lost' };
    }
  }

  private async send(
    id: number,
    event: SubscriptionChangeEvent,
    step: ChangeStep,
  ): Promise<ChangeProgress> {
    const caller = this.callerOf(event);
    let refusal: string | undefined;
    const options: SubscriptionChangeOptions = {
      onChanged: (changed) => this.store.applyChange(id, event.customerSubscription, changed),
      // Show a refusal where the customer made the change. Only the reason for a cancellation needs the default error
      // dialog: its panel closes before the response arrives.
      ...(!(event instanceof SubscriptionEventCancelFeedback) && {
        onFailure: showRefusal((text) => {
          const reason = refusalFor(text, sendsAddress(event) ? 'address' : 'settings');
          refusal = definedItems([reason, step.savedBefore]).join(' ');
        }),
      }),
    };
    const outcome = await this.idempotentChanges.apply({
      idempotencyKey: `${id} ${step.idempotencyKey}`,
      caller,
      before: step,
      isApplied: (previousStep) => this.checkApplied(id, event, previousStep),
      send: (changeOptions) =>
        readModifyWrite(
          (readOptions) => this.loadRecordsFor(step, id, caller, readOptions),
          async ({ latest, nextCase }) =>
            (nextCase && step.before?.(nextCase, caller)) ??
            step.send(caller, { ...changeOptions, ...options }, latest),
        ),
    });
    if (outcome !== 'done') return { outcome, ...(refusal !== undefined && { refusal }) };
    step.applyToRecords?.();
    this.store.applyChange(id, event.customerSubscription);
    return { outcome };
  }

  /** Loads the records that a step depends on, in parallel. */
  private async loadRecordsFor(
    step: ChangeStep,
    id: number,
    caller: Caller,
    options: BackgroundOptions,
  ) {
    const [nextCase, all] = await Promise.all([
      step.before ? this.store.loadNextCase(id, caller, options) : undefined,
      step.sendsSettings ? SubscriptionService.instance().readSubscriptions(caller, options) : [],
    ]);
    if (!all || (step.before && !nextCase)) return undefined;
    return { latest: all.find((each) => each.id === id), nextCase };
  }

  /** Checks whether a change whose response was lost was applied. */
  private async checkApplied(
    id: number,
    event: SubscriptionChangeEvent,
    step: ChangeStep,
  ): Promise<boolean | undefined> {
    const caller = this.callerOf(event);
    if (!step.isDone) return (await step.send(caller, silent)) === 'done';
    if (await this.store.loadNextCase(id, caller, silent)) return step.isDone();
    if (!(event instanceof SubscriptionEventCancel)) return undefined;
    // The next case can be missing because the subscription was cancelled. So check the list of subscriptions: there, a
    // cancelled subscription is marked as cancelled, or missing.
    const list = await this.store.loadList(caller, silent);
    const all = list?.customerSubscriptionList;
    return all && (all.find((each) => each.id === id)?.isCancelled ?? true);
  }
}

/** True if both values describe the same change. */
function isSame(one: unknown, other: unknown): boolean {
  if (one === other) return true;
  if (!(one instanceof Object && other instanceof Object)) return false;
  if (one.constructor !== other.constructor) return false;
  // Compare all values of a mix of wines, not only the ids: mixes of the same wines can differ in the quantities.
  if (Array.isArray(one)) return JSON.stringify(one) === JSON.stringify(other);
  if (!isPlain(one)) return hasSameId(one, other);
  const names = Object.keys(Object.assign({}, one, other)) as (keyof typeof one)[];
  return names.every((name) => isSame(one[name], other[name]));
}

const isPlain = (value: object) => value instanceof BlocEvent || value.constructor === Object;

/** Compares the ids, since a reload creates new records of the same subscription, address or bottle. */
const hasSameId = (one: { id?: unknown }, other: { id?: unknown }) =>
  one.id !== undefined && one.id === other.id;
