import type { PaymentChange } from '../../model/account/sorvin_details';
import { BlocEvent } from '../bloc_event_state_base';

/** Loads the monthly payment of a member. The back end calls members "Sorvin". */
export class SorvinPaymentEventFetch extends BlocEvent {
  protected readonly _kind = 'fetch';
}

export class SorvinPaymentEventUpdate extends BlocEvent {
  protected readonly _kind = 'update';

  constructor(readonly change: PaymentChange) {
    super();
  }
}

export type SorvinPaymentEvent = SorvinPaymentEventFetch | SorvinPaymentEventUpdate;
