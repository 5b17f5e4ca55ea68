import type { CartItem } from '../../model/checkout/cart_item';
import type { ExpiredCartItem } from '../../model/checkout/expired_cart_item';
import { BlocEvent } from '../bloc_event_state_base';

interface FetchValues {
  /** The customer waits for it: an outline stands there as long as there is none, in place of a failure, too. */
  readonly showFetching?: boolean;
  /** What is on the screen may have been bought, and must not be bought again. */
  readonly isBought?: boolean;
  /** The line that lost something, to be offered back when nothing of it is left. */
  readonly undoCartItem?: CartItem;
  /** The line whose change made this load necessary. */
  readonly updatedCartItem?: CartItem;
  /** What came of taking it out, for when this load gets no reply. */
  readonly removal?: 'done' | 'failed';
  /** The back end said no to more of it, which the customer has to be told. */
  readonly additionRefused?: boolean;
  /** Does nothing within five seconds of the last load. */
  readonly skipIfRecent?: boolean;
  /** Loads the summary too, as soon as the basket has come. */
  readonly withSummary?: boolean;
  /** A change without an answer made this load necessary: once it can no longer arrive, all is loaded again. */
  readonly isUncertain?: boolean;
  /** No dialog tells when a quiet one fails. The basket itself does. */
  readonly isSilent?: boolean;
}

export class BasketEventFetch extends BlocEvent {
  protected readonly _kind = 'fetch';
  readonly showFetching: boolean;
  readonly isBought: boolean;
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
    this.isBought = values.isBought ?? false;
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

/** Finds out which shelf the basket page shows below the basket. */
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

/** The customer has read that a line ran out. */
export class BasketEventAcknowledgeMessage extends BlocEvent {
  protected readonly _kind = 'acknowledgeMessage';

  constructor(
    readonly expiredCartItem: ExpiredCartItem,
    /** For whoever has put it back. */
    readonly reloadBasket = false,
  ) {
    super();
  }
}

/** Saves everything that needs delivery for later, so that the rest can be paid for at once. */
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
