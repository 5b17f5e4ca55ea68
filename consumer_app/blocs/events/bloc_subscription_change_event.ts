import type { CreditCard } from '../../model/cards/credit_card';
import type { Address } from '../../model/checkout/address';
import type { Product } from '../../model/product/product';
import type { CustomerSubscription } from '../../model/subscription/customer_subscription';
import type { SubscriptionSplitType } from '../../model/subscription/subscription_split_type';
import type { SubscriptionWinesResponse } from '../../model/subscription/subscription_wines_response';
import { BlocEvent } from '../bloc_event_state_base';

/**
 * The base of all events that change one of the customer's subscriptions. Values that are missing from a change stay as
 * they are.
 */
abstract class ChangeEvent extends BlocEvent {
  abstract readonly customerSubscription: CustomerSubscription;
}

export interface Instructions {
  /** The number of bottles in each case. */
  readonly quantity?: number | undefined;
  /** The number of months between two cases. */
  readonly frequency?: number | undefined;
  readonly pricePointId?: number | undefined;
  /** How many bottles of each kind a case contains. If empty, the shop decides. */
  readonly definedSplitTypes?: readonly SubscriptionSplitType[] | undefined;
}

/** Changes what each case contains, and how often one is sent. */
export class SubscriptionEventEdit extends ChangeEvent {
  protected readonly _kind = 'edit';

  constructor(
    readonly customerSubscription: CustomerSubscription,
    readonly instructions: Instructions,
  ) {
    super();
  }
}

export interface DeliveryDetails {
  readonly shippingAddress?: Address | undefined;
  readonly billingAddress?: Address | undefined;
  readonly card?: CreditCard | undefined;
}

/**
 * Changes the bottles, the delivery and the payment of all future cases. If the shop has already assembled the next
 * case, its bottles stay the same. A locked next case doesn't change at all.
 */
export class SubscriptionEventChangeDetails extends ChangeEvent {
  protected readonly _kind = 'changeDetails';

  constructor(
    readonly customerSubscription: CustomerSubscription,
    readonly details: DeliveryDetails & Pick<Instructions, 'quantity' | 'definedSplitTypes'>,
  ) {
    super();
  }
}

/** Changes the addresses and the card of the next case only. */
export class SubscriptionEventChangeNextCaseDetails extends ChangeEvent {
  protected readonly _kind = 'changeNextCaseDetails';

  constructor(
    readonly customerSubscription: CustomerSubscription,
    readonly details: DeliveryDetails,
  ) {
    super();
  }
}

/**
 * Changes the addresses and the card of the next case, or of all future cases if `changeForAllDeliveries` is set. If
 * the next case can't be changed separately (`caseVisible` is false), always changes all of them, except for a locked
 * next case.
 */
export class SubscriptionEventChangeCaseDetails extends ChangeEvent {
  protected readonly _kind = 'changeCaseDetails';
  readonly customerSubscription: CustomerSubscription;

  constructor(
    readonly subscriptionWines: SubscriptionWinesResponse,
    readonly details: DeliveryDetails,
    readonly changeForAllDeliveries: boolean,
  ) {
    super();
    this.customerSubscription = subscriptionWines.customerSubscription!;
  }
}

export class SubscriptionEventSkip extends ChangeEvent {
  protected readonly _kind = 'skip';

  constructor(readonly customerSubscription: CustomerSubscription) {
    super();
  }
}

export class SubscriptionEventUnskip extends ChangeEvent {
  protected readonly _kind = 'unskip';

  constructor(readonly customerSubscription: CustomerSubscription) {
    super();
  }
}

export class SubscriptionEventPostpone extends ChangeEvent {
  protected readonly _kind = 'postpone';

  constructor(
    readonly customerSubscription: CustomerSubscription,
    /** The new date, in milliseconds since 1970. Must be one of the `postponeDates` of the case. */
    readonly postponeDate: number,
  ) {
    super();
  }
}

export class SubscriptionEventCancel extends ChangeEvent {
  protected readonly _kind = 'cancel';

  constructor(
    readonly customerSubscription: CustomerSubscription,
    readonly reasonId?: number,
  ) {
    super();
  }
}

/** Sends the customer's reason after they have cancelled a subscription. */
export class SubscriptionEventCancelFeedback extends ChangeEvent {
  protected readonly _kind = 'cancelFeedback';

  constructor(
    readonly customerSubscription: CustomerSubscription,
    readonly reasonId: number,
    readonly reasonText?: string,
  ) {
    super();
  }
}

export interface Swap {
  readonly replacedProduct: Product;
  readonly newProduct: Product;
  readonly customerSubscription: CustomerSubscription;
  readonly free?: boolean;
}

/** Replaces a bottle in the next case. */
export class SubscriptionEventSwapBottle extends ChangeEvent {
  protected readonly _kind = 'swapBottle';
  readonly customerSubscription: CustomerSubscription;

  constructor(readonly swap: Swap) {
    super();
    this.customerSubscription = swap.customerSubscription;
  }
}

export type SubscriptionChangeEvent =
  | SubscriptionEventEdit
  | SubscriptionEventChangeDetails
  | SubscriptionEventChangeNextCaseDetails
  | SubscriptionEventChangeCaseDetails
  | SubscriptionEventSkip
  | SubscriptionEventUnskip
  | SubscriptionEventPostpone
  | SubscriptionEventCancel
  | SubscriptionEventCancelFeedback
  | SubscriptionEventSwapBottle;
