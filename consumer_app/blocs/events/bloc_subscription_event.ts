import type { Cart } from '../../model/checkout/cart';
import type { Product } from '../../model/product/product';
import type { CustomerSubscription } from '../../model/subscription/customer_subscription';
import type { SubscriptionCode } from '../../model/subscription/subscription_code';
import { BlocEvent } from '../bloc_event_state_base';
import type { SubscriptionChangeEvent } from './bloc_subscription_change_event';
import type {
  SubscriptionEventCheckSignup,
  SubscriptionEventPostSubscription,
} from './bloc_signup_event';

/** Loads all that the customer has subscribed to, with the next case of each. */
export class SubscriptionEventFetch extends BlocEvent {
  protected readonly _kind = 'fetch';

  /** Nobody hears when a quiet one fails. What was loaded before stays. */
  constructor(readonly isSilent = false) {
    super();
  }
}

interface FetchWinesValues {
  /** What is offered to everybody. It finds the customer's own subscription where that is not known. */
  readonly subscriptionId?: number | undefined;
  readonly customerSubscription?: CustomerSubscription | undefined;
  /** Otherwise the next case of a known subscription counts as loaded. */
  readonly refresh: boolean;
}

/** Loads the next case of one subscription. */
export class SubscriptionEventFetchWines extends BlocEvent {
  protected readonly _kind = 'fetchWines';
  readonly subscriptionId: number | undefined;
  readonly customerSubscription: CustomerSubscription | undefined;
  readonly refresh: boolean;

  constructor({ subscriptionId, customerSubscription, refresh }: FetchWinesValues) {
    super();
    this.subscriptionId = subscriptionId;
    this.customerSubscription = customerSubscription;
    this.refresh = refresh;
  }
}

/** Finds the customer's subscription to what a link names, and its next case. */
export class SubscriptionEventFetchFirstWithCode extends BlocEvent {
  protected readonly _kind = 'fetchFirstWithCode';

  constructor(readonly code: string) {
    super();
  }
}

/** Loads the terms on which the customer could subscribe to a product. */
export class SubscriptionEventGetSubscription extends BlocEvent {
  protected readonly _kind = 'getSubscription';

  constructor(readonly product: Product) {
    super();
  }
}

interface SignupDetails {
  readonly fetchCards?: boolean;
  readonly fetchAddresses?: boolean;
}

/** Loads what somebody can join, and with what they could. */
export class SubscriptionEventFetchSignupDetails extends BlocEvent {
  protected readonly _kind = 'fetchSignupDetails';
  readonly fetchCards: boolean;
  readonly fetchAddresses: boolean;

  constructor(
    readonly code: SubscriptionCode,
    { fetchCards = false, fetchAddresses = false }: SignupDetails = {},
  ) {
    super();
    this.fetchCards = fetchCards;
    this.fetchAddresses = fetchAddresses;
  }
}

/** Asks what the first case of a sign-up costs, delivered to this address. */
export class SubscriptionEventUpdateTempCart extends BlocEvent {
  protected readonly _kind = 'updateTempCart';

  constructor(
    readonly addressId: number,
    readonly tempCart: Cart | undefined,
  ) {
    super();
  }
}

/** Loads what can take the place of a bottle in the next case. */
export class SubscriptionEventFetchSwapBottles extends BlocEvent {
  protected readonly _kind = 'fetchSwapBottles';

  constructor(
    readonly customerSubscription: CustomerSubscription,
    readonly free = false,
  ) {
    super();
  }
}

export type SubscriptionEvent =
  | SubscriptionEventFetch
  | SubscriptionEventFetchWines
  | SubscriptionEventFetchFirstWithCode
  | SubscriptionEventGetSubscription
  | SubscriptionEventFetchSignupDetails
  | SubscriptionEventPostSubscription
  | SubscriptionEventCheckSignup
  | SubscriptionEventUpdateTempCart
  | SubscriptionEventFetchSwapBottles
  | SubscriptionChangeEvent;
