import type { CreditCard } from '../../model/cards/credit_card';
import type { Address } from '../../model/checkout/address';
import type { Product } from '../../model/product/product';
import type { CustomerSubscription } from '../../model/subscription/customer_subscription';
import type { SubscriptionSplitType } from '../../model/subscription/subscription_split_type';
import type { SubscriptionWinesResponse } from '../../model/subscription/subscription_wines_response';
import { BlocEvent } from '../bloc_event_state_base';

/** Everything that changes a running subscription. What is left out of a change stays as it is. */
abstract class ChangeEvent extends BlocEvent {
  abstract readonly customerSubscription: CustomerSubscription;
}

export interface Instructions {
  /** Bottles in each case. */
  readonly quantity?: number | undefined;
  /** In months. */
  readonly frequency?: number | undefined;
  readonly pricePointId?: number | undefined;
  /** None at all leaves the mix to the shop. */
  readonly definedSplitTypes?: readonly SubscriptionSplitType[] | undefined;
}

/** Changes what is sent, and how often. */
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

/** Changes all cases to come. One that has been made up keeps its bottles. */
export class SubscriptionEventChangeDetails extends ChangeEvent {
  protected readonly _kind = 'changeDetails';

  constructor(
    readonly customerSubscription: CustomerSubscription,
    readonly details: DeliveryDetails & Pick<Instructions, 'quantity' | 'definedSplitTypes'>,
  ) {
    super();
  }
}

/** Changes only where the next case goes, and who pays it. */
export class SubscriptionEventChangeNextCaseDetails extends ChangeEvent {
  protected readonly _kind = 'changeNextCaseDetails';

  constructor(
    readonly customerSubscription: CustomerSubscription,
    readonly details: DeliveryDetails,
  ) {
    super();
  }
}

/** Changes the next case, those after it, or both, as far as its state allows. */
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
    /** In milliseconds, one of the dates that the next case names. */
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

/** Tells why, once the subscription is cancelled. */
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

/** Puts another bottle into the next case. */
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
