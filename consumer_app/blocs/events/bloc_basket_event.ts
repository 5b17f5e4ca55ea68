import type { CartItem } from '../../model/checkout/cart_item';
import type { ExpiredCartItem } from '../../model/checkout/expired_cart_item';
import { BlocEvent } from '../bloc_event_state_base';

interface FetchValues {
  /** Set to show the skeleton instead of an earlier error while the basket is loading. */
  readonly showFetching?: boolean;
  /** Set after an attempt to order. Removes the basket from the screen at once, so that it can't be ordered again. */
  readonly isAfterOrder?: boolean;
  /**
   * The line whose quantity the customer has reduced. If this has removed the line from the basket, the app offers
   * undo, except for a free sample.
   */
  readonly undoCartItem?: CartItem;
  /** The line whose change caused this reload. */
  readonly updatedCartItem?: CartItem;
  /**
   * Whether the request to remove `updatedCartItem` has succeeded. If the basket then fails to reload, `done` keeps the
   * line hidden, and `failed` shows it again.
   */
  readonly removal?: 'done' | 'failed';
  /**
   * Set if the back end refused to add `updatedCartItem`, or to increase its quantity, with a code from 201 to 299. The
   * basket page then shows the reason.
   */
  readonly additionRefused?: boolean;
  /**
   * Set to send no request if the latest load began less than five seconds before, unless it failed or the basket may
   * have changed.
   */
  readonly skipIfRecent?: boolean;
  /** Set to load the summary, too, once the basket has loaded. */
  readonly withSummary?: boolean;
  /**
   * Set if the response to a change was lost. The basket and its summary then load twice: at once, and after 10 s,
   * because the back end can apply the change until then.
   */
  readonly isUncertain?: boolean;
  /** Set to show no error dialog if loading fails. */
  readonly isSilent?: boolean;
}

export class BasketEventFetch extends BlocEvent {
  protected readonly _kind = 'fetch';
  readonly showFetching: boolean;
  readonly isAfterOrder: boolean;
  readonly undoCartItem?: CartItem;
  readonly updatedCartItem?: CartItem;
  readonly removal?: 'done' | 'failed';
  readonly additionRefused: boolean;
  readonly skipIfRecent: boolean;
  readonly withSummary: boolean;
  readonly isUncertain: boolean;
  readonly isSilent: boolean;

  constructor(values: FetchValues = {}) {
    super();
    this.showFetching = values.showFetching ?? false;
    this.isAfterOrder = values.isAfterOrder ?? false;
    this.undoCartItem = values.undoCartItem;
    this.updatedCartItem = values.updatedCartItem;
    this.removal = values.removal;
    this.additionRefused = values.additionRefused ?? false;
    this.skipIfRecent = values.skipIfRecent ?? false;
    this.isUncertain = values.isUncertain ?? false;
    this.withSummary = values.withSummary ?? this.isUncertain;
    this.isSilent = values.isSilent ?? false;
  }
}

/** Loads which shelf of products the editors have chosen to show below the basket. */
export class BasketEventUpsellFetchRules extends BlocEvent {
  protected readonly _kind = 'upsellFetchRules';
}

export class BasketEventFetchSummary extends BlocEvent {
  protected readonly _kind = 'fetchSummary';
  readonly skipIfRecent: boolean;

  constructor({ skipIfRecent }: { skipIfRecent: boolean }) {
    super();
    this.skipIfRecent = skipIfRecent;
  }
}

/** Dismisses the message that a line has sold out or is back in stock. */
export class BasketEventAcknowledgeMessage extends BlocEvent {
  protected readonly _kind = 'acknowledgeMessage';

  constructor(
    readonly expiredCartItem: ExpiredCartItem,
    /** Set to reload the basket after the customer has added the sold-out product again, or its replacement. */
    readonly reloadBasket = false,
  ) {
    super();
  }
}

/** Moves all lines that need delivery to "saved for later", so that the customer can pay for the rest now. */
export class BasketEventStashPhysicalItems extends BlocEvent {
  protected readonly _kind = 'stashPhysicalItems';
}

export class BasketEventCheckoutAfterStashing extends BlocEvent {
  protected readonly _kind = 'checkoutAfterStashing';
}

export type BasketEvent =
  | BasketEventFetch
  | BasketEventUpsellFetchRules
  | BasketEventFetchSummary
  | BasketEventAcknowledgeMessage
  | BasketEventStashPhysicalItems
  | BasketEventCheckoutAfterStashing;
