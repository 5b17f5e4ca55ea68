import type { HoldLocation } from '../../model/checkout/hold_location';
import type { AbstractProduct } from '../../model/product/abstract_product';
import { BlocEvent } from '../bloc_event_state_base';

export class CheckoutEventFetch extends BlocEvent {
  protected readonly _kind = 'fetch';

  /** `shipMethodCode` is the delivery option that was just chosen. */
  constructor(readonly shipMethodCode?: string) {
    super();
  }
}

interface Choice {
  readonly shippingAddressId?: number;
  readonly preorderShippingAddressId?: number;
  readonly shipMethodCode?: string;
  readonly deliveryInstructionId?: number;
  readonly deliveryInstructionText?: string;
  readonly cardId?: number;
  readonly billingAddressId?: number;
}

export class CheckoutEventUpdate extends BlocEvent {
  protected readonly _kind = 'update';

  constructor(readonly choice: Choice) {
    super();
  }
}

/** Looks for stores near an address. */
export class CheckoutEventFetchHoldLocations extends BlocEvent {
  protected readonly _kind = 'fetchHoldLocations';

  constructor(readonly shippingAddressId?: number) {
    super();
  }
}

/** Sends the order, or only what is not out yet, to a store. */
export class CheckoutEventSetHoldLocation extends BlocEvent {
  protected readonly _kind = 'setHoldLocation';

  constructor(
    readonly newHoldLocation: HoldLocation,
    /** The address of whoever collects it. */
    readonly shippingAddressId: number | undefined,
    readonly preorder: boolean,
  ) {
    super();
  }
}

export class CheckoutEventSetGiftOrder extends BlocEvent {
  protected readonly _kind = 'setGiftOrder';

  constructor(
    readonly isGiftOrder: boolean,
    readonly giftMessage?: string,
  ) {
    super();
  }
}

export class CheckoutEventToggleSignatureRequired extends BlocEvent {
  protected readonly _kind = 'toggleSignatureRequired';

  /** Without a value it turns the choice over. */
  constructor(readonly signatureRequired?: boolean) {
    super();
  }
}

export class CheckoutEventSetBirthday extends BlocEvent {
  protected readonly _kind = 'setBirthday';

  constructor(readonly birthday: Date) {
    super();
  }
}

/** Puts what the checkout has proposed into the basket. */
export class CheckoutEventAddUpsell extends BlocEvent {
  protected readonly _kind = 'addUpsell';

  constructor(readonly product: AbstractProduct) {
    super();
  }
}

export class CheckoutEventPlaceOrder extends BlocEvent {
  protected readonly _kind = 'placeOrder';

  constructor(
    /** The order that the customer saw when they pressed the button, as `orderText` writes it. */
    readonly seen: string,
    /** What the bank answered, when it had to check the card. */
    readonly paymentReference?: string,
  ) {
    super();
  }
}

export type CheckoutEvent =
  | CheckoutEventFetch
  | CheckoutEventUpdate
  | CheckoutEventFetchHoldLocations
  | CheckoutEventSetHoldLocation
  | CheckoutEventSetGiftOrder
  | CheckoutEventToggleSignatureRequired
  | CheckoutEventSetBirthday
  | CheckoutEventAddUpsell
  | CheckoutEventPlaceOrder;
