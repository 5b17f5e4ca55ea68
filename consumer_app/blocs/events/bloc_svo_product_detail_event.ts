import { BlocEvent } from '../bloc_event_state_base';

export class SvoProductDetailEventFetch extends BlocEvent {
  protected readonly _kind = 'fetch';

  constructor(readonly productUrl: string) {
    super();
  }
}

export type SvoProductDetailEvent = SvoProductDetailEventFetch;
