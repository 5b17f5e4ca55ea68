import { BlocEvent } from '../bloc_event_state_base';

export class PromoEventFetch extends BlocEvent {
  protected readonly _kind = 'fetch';

  constructor(readonly promotionPath: string) {
    super();
  }
}
