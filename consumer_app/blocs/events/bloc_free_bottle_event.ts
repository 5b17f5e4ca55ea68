import type { Swap } from '../../services/free_bottle_service';
import { BlocEvent } from '../bloc_event_state_base';

export class FreeBottleEventFetch extends BlocEvent {
  protected readonly _kind = 'fetch';
  /** Does nothing within five seconds of the last load. */
  readonly skipIfRecent: boolean;
  /** Nobody hears when a quiet one fails. */
  readonly isSilent: boolean;

  constructor({ skipIfRecent, isSilent = false }: { skipIfRecent: boolean; isSilent?: boolean }) {
    super();
    this.skipIfRecent = skipIfRecent;
    this.isSilent = isSilent;
  }
}

/** Puts a sample into the basket, also the one that is chosen already. */
export class FreeBottleEventSwap extends BlocEvent implements Swap {
  protected readonly _kind = 'swap';

  constructor(
    readonly freeBottleId: number | undefined,
    readonly productId: number | undefined,
    /** Told when it has run out. */
    readonly productName: string,
  ) {
    super();
  }
}

export type FreeBottleEvent = FreeBottleEventFetch | FreeBottleEventSwap;
