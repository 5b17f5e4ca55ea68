import type { WinePlanModel } from '../../model/wine_plan/wine_plan_model';
import { BlocEvent } from '../bloc_event_state_base';

/** Loads the next case of a wine plan, the older kind of subscription. */
export class WinePlanEventFetchNextCase extends BlocEvent {
  protected readonly _kind = 'fetchNextCase';
}

/** Loads the wines that can replace one in the next case. */
export class WinePlanEventGetSwapBottles extends BlocEvent {
  protected readonly _kind = 'getSwapBottles';

  constructor(readonly productId: number) {
    super();
  }
}

export class WinePlanEventSwapBottle extends BlocEvent {
  protected readonly _kind = 'swapBottle';

  constructor(
    readonly oldProductId: number,
    readonly newProductId: number,
  ) {
    super();
  }
}

export interface WinePlanChoices {
  readonly caseSizeId?: number | undefined;
  readonly frequencyId?: number | undefined;
  readonly tierId?: number | undefined;
}

/** Changes what each case contains, and how often one is sent. Missing values stay as they are. */
export class WinePlanEventEdit extends BlocEvent {
  protected readonly _kind = 'edit';

  constructor(
    readonly winePlanModel: WinePlanModel,
    readonly choices: WinePlanChoices,
  ) {
    super();
  }
}

export class WinePlanEventSkip extends BlocEvent {
  protected readonly _kind = 'skip';

  constructor(readonly winePlanModel: WinePlanModel) {
    super();
  }
}

export class WinePlanEventCancel extends BlocEvent {
  protected readonly _kind = 'cancel';
}

export type WinePlanEvent =
  | WinePlanEventFetchNextCase
  | WinePlanEventGetSwapBottles
  | WinePlanEventSwapBottle
  | WinePlanEventEdit
  | WinePlanEventSkip
  | WinePlanEventCancel;
