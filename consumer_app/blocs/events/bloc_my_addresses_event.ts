import type { Address } from '../../model/checkout/address';
import { BlocEvent } from '../bloc_event_state_base';
import type { RemovalOptions } from '../saved_items_bloc';

export class MyAddressesEventFetch extends BlocEvent {
  protected readonly _kind = 'fetch';

  /** `hideHalAddresses` leaves out pick-up stores ("HAL": hold at location). */
  constructor(readonly hideHalAddresses: boolean) {
    super();
  }
}

export class MyAddressesEventRemove extends BlocEvent {
  protected readonly _kind = 'remove';

  constructor(
    readonly address: Address,
    readonly options: RemovalOptions,
  ) {
    super();
  }
}

export class MyAddressesEventSetDefaultDelivery extends BlocEvent {
  protected readonly _kind = 'set default delivery';

  constructor(readonly address: Address) {
    super();
  }
}

export class MyAddressesEventSetDefaultBilling extends BlocEvent {
  protected readonly _kind = 'set default billing';

  constructor(readonly address: Address) {
    super();
  }
}

/** Moves the subscriptions that use `transferringAddress` to `address`, then removes `transferringAddress`. */
export class MyAddressesEventTransferSubscriptions extends BlocEvent {
  protected readonly _kind = 'transferSubscriptions';

  constructor(
    readonly address: Address,
    readonly transferringAddress: Address,
  ) {
    super();
  }
}

export type MyAddressesEvent =
  | MyAddressesEventFetch
  | MyAddressesEventRemove
  | MyAddressesEventSetDefaultDelivery
  | MyAddressesEventSetDefaultBilling
  | MyAddressesEventTransferSubscriptions;
