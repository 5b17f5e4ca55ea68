import type { NewAddress } from '../../services/address_service';
import { BlocEvent } from '../bloc_event_state_base';

export class AddAddressEventFetch extends BlocEvent {
  protected readonly _kind = 'fetch';
}

export class AddAddressEventAdd extends BlocEvent {
  protected readonly _kind = 'add';

  constructor(readonly address: NewAddress) {
    super();
  }
}

export type AddAddressEvent = AddAddressEventFetch | AddAddressEventAdd;
