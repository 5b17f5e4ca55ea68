import type { CartItem } from '../../model/checkout/cart_item';
import { BlocEvent } from '../bloc_event_state_base';
import type { EventProperties } from './bloc_heap_event';

interface AddValues {
  readonly productId: number | undefined;
  readonly quantity?: number;
  /** Set to open the checkout once the product has been added. */
  readonly redirectToCheckout?: boolean;
  /** Where in the app the customer pressed the button, for analytics. */
  readonly path: string;
  readonly buildEventProperties?: () => EventProperties;
}

export class UpdateCartEventAdd extends BlocEvent {
  protected readonly _kind = 'add';

  readonly productId: number | undefined;
  readonly quantity: number;
  readonly redirectToCheckout: boolean;
  readonly path: string;
  readonly buildEventProperties?: () => EventProperties;

  constructor(values: AddValues) {
    super();
    this.productId = values.productId;
    this.quantity = values.quantity ?? 1;
    this.redirectToCheckout = values.redirectToCheckout ?? false;
    this.path = values.path;
    this.buildEventProperties = values.buildEventProperties;
  }
}

/** Adds `quantity` to the quantity of a line in the basket. */
export class UpdateCartEventIncrease extends BlocEvent {
  protected readonly _kind = 'increase';

  constructor(
    readonly cartItem: CartItem,
    readonly quantity: number,
    readonly path: string,
  ) {
    super();
  }

  get productId(): number | undefined {
    return this.cartItem.productId;
  }
}

/** Subtracts `quantity` from the quantity of a line in the basket. Removes the line if nothing is left. */
export class UpdateCartEventDecrease extends BlocEvent {
  protected readonly _kind = 'decrease';

  constructor(
    readonly cartItem: CartItem,
    readonly quantity: number,
  ) {
    super();
  }

  get cartItemId(): number | undefined {
    return this.cartItem.id;
  }

  get removesLine(): boolean {
    return this.cartItem.quantity === this.quantity;
  }
}

/** Restores a removed line. */
export class UpdateCartEventUndo extends BlocEvent {
  protected readonly _kind = 'undo';

  constructor(readonly cartItem: CartItem) {
    super();
  }
}

/** Marks a line of the basket as being changed. `BasketBloc` sends this event to itself when the change begins. */
export class UpdateCartEventFetching extends BlocEvent {
  protected readonly _kind = 'fetching';

  constructor(readonly cartItem: CartItem) {
    super();
  }
}

/** Events for a line that is in the basket, or has just been removed. */
export type CartItemEvent =
  | UpdateCartEventIncrease
  | UpdateCartEventDecrease
  | UpdateCartEventUndo
  | UpdateCartEventFetching;

export type UpdateCartEvent = UpdateCartEventAdd | CartItemEvent;
