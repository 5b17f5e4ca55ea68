import type { HoldLocation } from '../../model/checkout/hold_location';
import type { AbstractProduct } from '../../model/product/abstract_product';
import { BlocEvent } from '../bloc_event_state_base';

export class CheckoutEventFetch extends BlocEvent {
  protected readonly _kind = 'fetch';

  /** Set `shipMethodCode` to load the checkout with this delivery option selected. */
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

/** Loads the pick-up stores near an address. */
export class CheckoutEventFetchHoldLocations extends BlocEvent {
  protected readonly _kind = 'fetchHoldLocations';
  /** Set this when the page of the stores closes, since its bloc stays open. The app then prompts for no password. */
  isPageClosed = false;

  constructor(readonly shippingAddressId?: number) {
    super();
  }
}

/** Selects the pick-up store for the order, or only for its pre-orders if `preorder` is set. */
export class CheckoutEventSetHoldLocation extends BlocEvent {
  protected readonly _kind = 'setHoldLocation';

  constructor(
    readonly newHoldLocation: HoldLocation,
    /**
     * The id of one of the customer's own addresses, not of the store. The person named in this address collects the
     * order.
     */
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

  /** True turns "Signature required" on. False or `undefined` toggles it. */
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

/** Adds to the basket the product that the checkout has offered. */
export class CheckoutEventAddUpsell extends BlocEvent {
  protected readonly _kind = 'addUpsell';

  constructor(readonly product: AbstractProduct) {
    super();
  }
}

export class CheckoutEventPlaceOrder extends BlocEvent {
  protected readonly _kind = 'placeOrder';

  constructor(
    /**
     * The order that the customer saw when they pressed the button, as a string from `orderFingerprint`. If the
     * checkout has changed since then, nothing is ordered.
     */
    readonly shownOrder: string,
    /** The reference from the bank's card check (3-D Secure), if there was one. */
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
