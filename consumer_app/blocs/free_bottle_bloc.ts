import type { AllFreeBottleResponse } from '../model/free_bottle/all_free_bottle_response';
import { FreeBottleService } from '../services/free_bottle_service';
import { silent } from '../services/http/back_end_call';
import { singletonProvider } from '../shared/provider_container';
import { followUp } from '../shared/event_origin';
import { singleton } from '../shared/singletons';
import { SerialQueue } from '../shared/serial_queue';
import { isWithinLast } from '../shared/is_within_last';
import { RequestSequence } from './pieces/request_sequence';
import { BasketBloc } from './basket_bloc';
import { BlocEventStateBase } from './bloc_event_state_base';
import { BasketEventFetch } from './events/bloc_basket_event';
import { FreeBottleEventFetch, FreeBottleEventSwap } from './events/bloc_free_bottle_event';
import type { FreeBottleEvent } from './events/bloc_free_bottle_event';
import { FreeBottleState } from './states/bloc_free_bottle_state';

const minReloadInterval = 5_000;

/**
 * The free samples that the customer can choose from. Shared, so that all pages show the same ones. `BasketBloc` has
 * the samples that are in the basket.
 */
export class FreeBottleBloc extends BlocEventStateBase<FreeBottleEvent, FreeBottleState> {
  static readonly instance = singleton('customer', () => new FreeBottleBloc());

  /** The offers of free samples that were loaded last. They stay during a reload, and if the reload fails. */
  freeBottleReply: AllFreeBottleResponse | undefined;
  private lastFetch: number | undefined;
  private readonly requests = new RequestSequence();
  private isFetching = false;
  /** Sends one swap at a time, so that the last choice wins. */
  private readonly swaps = new SerialQueue();
  private swapsInFlight = 0;
  /** True after a swap, until the reload that shows the chosen sample has ended. */
  private isChoiceUnknown = false;

  protected async *eventHandler(event: FreeBottleEvent): AsyncGenerator<FreeBottleState> {
    if (event instanceof FreeBottleEventFetch) yield* this.fetch(event);
    else if (event instanceof FreeBottleEventSwap) yield* this.swap(event);
    else event satisfies never;
  }

  protected override failureState(): FreeBottleState {
    this.isFetching = this.isChoiceUnknown = false;
    return this.createState({ hasNetworkFailure: true });
  }

  private async *fetch(event: FreeBottleEventFetch) {
    if (event.skipIfRecent && isWithinLast(minReloadInterval, this.lastFetch)) {
      yield this.createState();
      return;
    }
    this.lastFetch = Date.now();
    const { isLatest } = this.requests.begin();
    this.isFetching = true;
    yield this.createState();
    const response = await FreeBottleService.instance().fetchFreeBottle(
      { event, bloc: this },
      event.isSilent ? silent : {},
    );
    // Ignore a stale response: it may lack the sample that was chosen last.
    if (!isLatest()) return;
    this.isFetching = this.isChoiceUnknown = false;
    if (response) this.freeBottleReply = response;
    else this.lastFetch = undefined;
    yield this.createState({ hasNetworkFailure: !response });
  }

  private async *swap(event: FreeBottleEventSwap) {
    this.swapsInFlight += 1;
    yield this.createState();
    try {
      await this.swaps.run(() => FreeBottleService.instance().swap(event, { event, bloc: this }));
    } finally {
      this.swapsInFlight -= 1;
      this.isChoiceUnknown = true;
      // Reload even after a refusal or a lost response: only the back end knows which sample is chosen now.
      this.emitEvent(followUp(new FreeBottleEventFetch({ skipIfRecent: false }), event));
      const reload = new BasketEventFetch({ withSummary: true });
      BasketBloc.instance().emitEvent(followUp(reload, event));
    }
  }

  private createState(outcome: { hasNetworkFailure?: boolean } = {}): FreeBottleState {
    return new FreeBottleState({
      ...outcome,
      isSwapping: this.swapsInFlight > 0 || this.isChoiceUnknown,
      isFetching: this.isFetching,
    });
  }
}

export const freeBottleBlocProvider = singletonProvider(FreeBottleBloc.instance);
