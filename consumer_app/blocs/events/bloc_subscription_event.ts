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

/** Loads the customer's subscriptions, and the next case of each active one. */
export class SubscriptionEventFetch extends BlocEvent {
  protected readonly _kind = 'fetch';

  /** Set `isSilent` to show no error dialog if loading fails. */
  constructor(readonly isSilent = false) {
    super();
  }
}

interface FetchWinesValues {
  /**
   * The id of the shop's offer. Needed only if `customerSubscription` is missing, to find the customer's subscription
   * to this offer.
   */
  readonly subscriptionId?: number | undefined;
  readonly customerSubscription?: CustomerSubscription | undefined;
  /** True always loads the next case. False loads it only if `customerSubscription` is missing. */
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

/** Finds the customer's subscription by the code in a link, and loads its next case. */
export class SubscriptionEventFetchFirstWithCode extends BlocEvent {
  protected readonly _kind = 'fetchFirstWithCode';

  constructor(readonly code: string) {
    super();
  }
}

/** Loads the terms for subscribing to a product. */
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

/** Loads a subscription that the customer can sign up to. Also loads their cards and addresses, if requested. */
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

/** Loads the price of a new subscriber's first case, which depends on the delivery address. */
export class SubscriptionEventUpdateTempCart extends BlocEvent {
  protected readonly _kind = 'updateTempCart';

  constructor(
    readonly addressId: number,
    readonly tempCart: Cart | undefined,
  ) {
    super();
  }
}

/** Loads the bottles that can replace one in the next case. */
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
