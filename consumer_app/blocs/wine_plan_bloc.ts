import type { WinePlan, WinePlanSwapOptions } from '../model/wine_plan/wine_plan';
import type { WinePlanModel } from '../model/wine_plan/wine_plan_model';
import { WinePlanService } from '../services/wine_plan_service';
import type { ChangeOutcome } from '../services/http/changes';
import { inheritOrigin, isCancelled } from '../shared/event_origin';
import { singleton } from '../shared/singletons';
import { SerialQueue } from '../shared/serial_queue';
import { LatestInFlight } from '../shared/in_flight';
import { BlocEventStateBase } from './bloc_event_state_base';
import {
  WinePlanEventFetchNextCase,
  WinePlanEventGetSwapBottles,
} from './events/bloc_wine_plan_event';
import type { WinePlanEvent } from './events/bloc_wine_plan_event';
import { Loadable } from './pieces/loadable';
import { IdempotentChanges } from './pieces/idempotent_changes';
import { WinePlanState } from './states/bloc_wine_plan_state';
import { keepOrder } from './wine_plan/keep_order';
import { requestOf } from './wine_plan/wine_plan_changes';
import type { WinePlanChange } from './wine_plan/wine_plan_changes';

type States = AsyncGenerator<WinePlanState>;

/** Queues the changes of the customer's wine plan, and prevents duplicates. Shared by all views of the plan. */
const planChanges = singleton('customer', () => ({
  idempotentChanges: new IdempotentChanges(),
  queue: new SerialQueue(),
  inFlight: new LatestInFlight<unknown, ChangeOutcome>(),
}));

/**
 * Changes a wine plan, the older kind of subscription, and loads its next case. Each view of the plan creates its own
 * bloc.
 */
export class WinePlanBloc extends BlocEventStateBase<WinePlanEvent, WinePlanState> {
  protected override readonly outlivesPage = (event: WinePlanEvent) =>
    !(event instanceof WinePlanEventFetchNextCase || event instanceof WinePlanEventGetSwapBottles);
  readonly winePlan = new Loadable<WinePlan>();
  /** The wines that can replace the one with the id `swappedId`. */
  swapOptions = new Loadable<WinePlanSwapOptions>();
  private swappedId: number | undefined;
  /** The idempotency key of the latest change in flight. */
  private inFlightKey: string | undefined;

  constructor(readonly winePlanModel: WinePlanModel) {
    super();
  }

  protected async *eventHandler(event: WinePlanEvent): States {
    if (event instanceof WinePlanEventFetchNextCase) yield* this.fetchNextCase(event);
    else if (event instanceof WinePlanEventGetSwapBottles) yield* this.fetchSwaps(event);
    else yield* this.change(event);
  }

  protected override failureState(): WinePlanState {
    return new WinePlanState({ hasNetworkFailure: true });
  }

  private fetchNextCase(event: WinePlanEventFetchNextCase): States {
    const { winePlan } = this;
    return winePlan.load(
      async () => {
        const nextCase = await WinePlanService.instance().fetchCase({ event, bloc: this });
        if (!nextCase?.winePlanDetail) return undefined;
        nextCase.mobileProducts = keepOrder(
          winePlan.value?.mobileProducts,
          nextCase.mobileProducts,
        );
        return nextCase;
      },
      () => new WinePlanState(),
    );
  }

  private fetchSwaps(event: WinePlanEventGetSwapBottles): States {
    const { productId } = event;
    const caller = { event, bloc: this };
    if (this.swappedId !== productId) this.swapOptions = new Loadable();
    this.swappedId = productId;
    return this.swapOptions.load(
      () => WinePlanService.instance().fetchSwapOptions(productId, caller),
      () => new WinePlanState(),
    );
  }

  /** Sends a change. Ignores a double tap, which repeats the latest change while that is still in flight. */
  private async *change(event: WinePlanChange): States {
    const caller = { event, bloc: this };
    const { doneState, isApplied, idempotencyKey, savingState, send } = requestOf(
      event,
      this.winePlanModel,
      caller,
    );
    if (this.inFlightKey === idempotencyKey) return;
    this.inFlightKey = idempotencyKey;
    try {
      yield new WinePlanState(savingState);
      const { idempotentChanges, queue, inFlight } = planChanges();
      const sendQueued = () =>
        queue.run(() =>
          idempotentChanges.apply({ before: undefined, caller, isApplied, idempotencyKey, send }),
        );
      const outcome = await inFlight.share(event.constructor, idempotencyKey, sendQueued);
      const { swap } = savingState;
      if (outcome === 'done')
        yield inheritOrigin(new WinePlanState({ swap, ...doneState() }), event);
      else {
        // Don't reload after "Cancel" in the password prompt: the reload would open the prompt again.
        const needsReload = outcome === 'lost' && !isCancelled(event);
        yield new WinePlanState({ hasNetworkFailure: true, needsReload, swap });
      }
    } finally {
      if (this.inFlightKey === idempotencyKey) this.inFlightKey = undefined;
    }
  }
}
