import type { Swap } from '../../services/free_bottle_service';
import { BlocEvent } from '../bloc_event_state_base';

export class FreeBottleEventFetch extends BlocEvent {
  protected readonly _kind = 'fetch';
  /** Set to send no request if the latest load began less than five seconds before, and has not failed. */
  readonly skipIfRecent: boolean;
  /** Set to show no error dialog if loading fails. */
  readonly isSilent: boolean;

  constructor({ skipIfRecent, isSilent = false }: { skipIfRecent: boolean; isSilent?: boolean }) {
    super();
    this.skipIfRecent = skipIfRecent;
    this.isSilent = isSilent;
  }
}

/** Adds a free sample to the basket. Replaces the sample that the customer had chosen from the same offer. */
export class FreeBottleEventSwap extends BlocEvent implements Swap {
  protected readonly _kind = 'swap';

  constructor(
    readonly freeBottleId: number | undefined,
    readonly productId: number | undefined,
    /** The name of the sample, which the error shows if the sample has sold out. */
    readonly productName: string,
  ) {
    super();
  }
}

export type FreeBottleEvent = FreeBottleEventFetch | FreeBottleEventSwap;
