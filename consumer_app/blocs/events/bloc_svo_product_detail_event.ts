import { BlocEvent } from '../bloc_event_state_base';

/** Loads a wine that can be reserved. The back end calls that SVO: the customer gets each new vintage. */
export class SvoProductDetailEventFetch extends BlocEvent {
  protected readonly _kind = 'fetch';

  constructor(readonly productUrl: string) {
    super();
  }
}

export type SvoProductDetailEvent = SvoProductDetailEventFetch;
