import { BlocEvent } from '../bloc_event_state_base';

/**
 * Loads a product that the customer can reserve: each new vintage of a wine, or the cases of a club. The back end calls
 * such a reservation SVO.
 */
export class SvoProductDetailEventFetch extends BlocEvent {
  protected readonly _kind = 'fetch';

  constructor(readonly productUrl: string) {
    super();
  }
}

export type SvoProductDetailEvent = SvoProductDetailEventFetch;
