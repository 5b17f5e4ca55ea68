import type { WinePlan, WinePlanSwapOptions } from '../model/wine_plan/wine_plan';
import type { WinePlanModel } from '../model/wine_plan/wine_plan_model';
import { quietly } from '../services/http/back_end_call';
import type { ChangeOptions, ChangeOutcome } from '../services/http/changes';
import { HttpService } from '../services/http_service';
import { SubscriptionService } from '../services/subscription_service';
import { WinePlanService } from '../services/wine_plan_service';
import { Answers } from './answers';
import { BlocEventStateBase } from './bloc_event_state_base';
import {
  WinePlanEventCancel,
  WinePlanEventEdit,
  WinePlanEventFetchNextCase,
  WinePlanEventGetSwapBottles,
  WinePlanEventSkip,
  WinePlanEventSwapBottle,
} from './events/bloc_wine_plan_event';
import type { WinePlanEvent } from './events/bloc_wine_plan_event';
import { WinePlanState } from './states/bloc_wine_plan_state';
import { formWith, hasSameChoices } from './wine_plan/chosen_options';
import { keepOrder } from './wine_plan/keep_order';

type States = AsyncGenerator<WinePlanState>;
type Change = WinePlanEventSwapBottle | WinePlanEventEdit | WinePlanEventSkip | WinePlanEventCancel;

interface Request {
  readonly posting: Partial<WinePlanState>;
  readonly send: (check: ChangeOptions) => Promise<ChangeOutcome>;
  /** Reads whether it was done all the same. */
  readonly holds: () => Promise<boolean | undefined>;
  readonly done: () => Partial<WinePlanState>;
}

const failed = () => new WinePlanState({ hasNetworkFailure: true });

/** A customer's plan of the older kind. Each view that changes one makes a bloc for it. */
export class WinePlanBloc extends BlocEventStateBase<WinePlanEvent, WinePlanState> {
  winePlan: WinePlan | undefined;
  /** For the wine that was asked about last. */
  swapOptions: WinePlanSwapOptions | undefined;
  private swappedId: number | undefined;
  private readonly cases = new Answers();
  private readonly swaps = new Answers();
  private readonly onTheirWay = new Set<string>();
  /** What got no answer can still be done later. Nothing of the kind is sent before that is known. */
  private readonly inDoubt = new Set<string>();

  constructor(readonly winePlanModel: WinePlanModel) {
    super();
  }

  protected async *eventHandler(event: WinePlanEvent): States {
    if (event instanceof WinePlanEventFetchNextCase) yield* this.fetchNextCase(event);
    else if (event instanceof WinePlanEventGetSwapBottles) yield* this.fetchSwaps(event);
    else if (event instanceof WinePlanEventSwapBottle) {
      yield* this.change('swap', event, this.swap(event));
    } else if (event instanceof WinePlanEventEdit)
      yield* this.change('edit', event, this.edit(event));
    else if (event instanceof WinePlanEventSkip)
      yield* this.change('skip', event, this.skip(event));
    else if (event instanceof WinePlanEventCancel) {
      yield* this.change('cancel', event, this.cancel(event));
    } else event satisfies never;
  }

  protected override failureState(): WinePlanState {
    return failed();
  }

  private async *fetchNextCase(event: WinePlanEventFetchNextCase): States {
    const answer = this.cases.begin();
    yield new WinePlanState({ isFetching: true });
    const found = await WinePlanService.instance().fetchCase({ event, bloc: this });
    if (!answer.isLatest()) return;
    if (!found?.winePlanDetail) {
      yield failed();
      return;
    }
    found.mobileProducts = keepOrder(this.winePlan?.mobileProducts, found.mobileProducts);
    this.winePlan = found;
    yield new WinePlanState({ isLoaded: true });
  }

  private async *fetchSwaps(event: WinePlanEventGetSwapBottles): States {
    const { productId } = event;
    const { isLatest } = this.swaps.begin();
    if (this.swappedId !== productId) this.swapOptions = undefined;
    this.swappedId = productId;
    yield new WinePlanState({ isFetchingSwapBottles: true });
    const caller = { event, bloc: this };
    const found = await WinePlanService.instance().fetchSwapOptions(productId, caller);
    if (!isLatest()) return;
    this.swapOptions = found ?? this.swapOptions;
    yield found ? new WinePlanState({ isLoaded: true }) : failed();
  }

  /** A second tap while the first one is on its way does nothing. */
  private async *change(kind: string, event: Change, request: Request): States {
    if (this.onTheirWay.has(kind)) return;
    this.onTheirWay.add(kind);
    try {
      yield new WinePlanState(request.posting);
      const outcome = await this.send(kind, event, request);
      if (outcome === 'done') yield new WinePlanState({ isLoaded: true, ...request.done() });
      else yield new WinePlanState({ hasNetworkFailure: true, needsReload: outcome === 'lost' });
    } finally {
      this.onTheirWay.delete(kind);
    }
  }

  private async send(
    kind: string,
    event: Change,
    { holds, send }: Request,
  ): Promise<ChangeOutcome> {
    if (this.inDoubt.has(kind)) {
      const isDone = await holds();
      if (isDone === undefined) HttpService.instance().tellOfSilence({ event, bloc: this });
      if (isDone) this.inDoubt.delete(kind);
      if (isDone !== false) return isDone ? 'done' : 'lost';
    }
    const outcome = await send({ holds });
    if (outcome === 'lost') this.inDoubt.add(kind);
    else this.inDoubt.delete(kind);
    return outcome;
  }

  private swap(event: WinePlanEventSwapBottle): Request {
    const { newProductId, oldProductId } = event;
    const service = WinePlanService.instance();
    const caller = { event, bloc: this };
    const assortmentId = this.winePlanModel.batchAssortment?.id;
    return {
      posting: { isPostingSwapBottle: true },
      send: (check) => service.swap({ assortmentId, newProductId, oldProductId }, caller, check),
      async holds() {
        const wines = (await service.fetchCase(caller, quietly))?.mobileProducts;
        return wines?.some(({ id }) => id === newProductId);
      },
      done: () => ({ swapped: true }),
    };
  }

  /** The choices go out in a copy, so that refused ones show nowhere. */
  private edit(event: WinePlanEventEdit): Request {
    const { choices, winePlanModel: model } = event;
    const form = formWith(model.optionForm, choices);
    const caller = { event, bloc: this };
    return {
      posting: { isPostingEditWinePlan: true },
      send: (check) => WinePlanService.instance().edit(form, caller, check),
      holds: async () => {
        const found = await this.fetchModel(event);
        return found && hasSameChoices(found.optionForm, form);
      },
      done() {
        model.optionForm = form;
        return { edited: true };
      },
    };
  }

  private skip(event: WinePlanEventSkip): Request {
    const { winePlanModel: model } = event;
    const before = model.nextBatch;
    const caller = { event, bloc: this };
    let next: typeof before;
    return {
      posting: { isPostingWinePlanSkip: true },
      send: (check) =>
        WinePlanService.instance().skip(caller, (found) => void (next = found), check),
      holds: async () => {
        const found = await this.fetchModel(event);
        next = found?.nextBatch;
        return found && next?.id !== before?.id;
      },
      done() {
        if (next) model.nextBatch = next;
        return { skipped: true, needsReload: !next };
      },
    };
  }

  private cancel(event: WinePlanEventCancel): Request {
    const caller = { event, bloc: this };
    return {
      posting: { isPostingWinePlanCancel: true },
      send: (check) => WinePlanService.instance().cancel(caller, check),
      holds: async () => {
        const found = await this.fetchModel(event);
        return found && !found.container;
      },
      done: () => ({ cancelled: true, needsReload: true }),
    };
  }

  private fetchModel(event: Change): Promise<WinePlanModel | undefined> {
    const caller = { event, bloc: this };
    return SubscriptionService.instance().fetchWinePlanModel(caller, quietly);
  }
}
