import { Basket } from './basket.ts';
import type { Catalogue } from './catalogue.ts';
import { onEveryChannel } from './messages.ts';
import type { PlacedOrder } from './placed_order.ts';
import { type Defaults, renewDefaults } from './saved_for_orders.ts';
import { invitedBefore } from './seed/address_book.ts';
import type { CustomerDetails, SeedAddress, SeedCustomer } from './seed/customer.ts';
import { type FreeBottleOffer, seedOffers } from './seed/free_bottles.ts';
import { seedFollowed } from './seed/friends.ts';
import { firstGroupsOf } from './seed/groups.ts';
import type { Item } from './seed/item.ts';
import { type SeedNotification, seedNotifications } from './seed/notifications.ts';
import { type Opinion, seedOpinions } from './seed/opinions.ts';
import { type Bid, pastBids } from './seed/past_bids.ts';
import { pastOrders } from './seed/past_orders.ts';
import { seedSubscriptions } from './seed/subscriptions.ts';
import { seedTastes, type Taste } from './seed/tastes.ts';
import { seedWinePlans } from './seed/wine_plans.ts';
import type { FirstCase } from './subscriptions/first_case.ts';
import type { CustomerSubscription } from './subscriptions/customer_subscription.ts';
import type { WinePlan } from './subscriptions/wine_plan.ts';

/** The account of one customer, such as their details, basket, orders and subscriptions. */
export class CustomerState {
  readonly details: CustomerDetails;
  readonly addresses: SeedCustomer['addresses'];
  readonly cards: SeedCustomer['cards'];
  readonly defaults: Defaults;
  /** New cards that the bank is still checking. */
  readonly unconfirmedCards: SeedCustomer['cards'] = [];
  /**
   * Cards that the bank has verified for one order: the card's id, by the reference that the app sends with the order.
   */
  readonly cardChecks = new Map<string, number>();
  facebookToken: string | undefined;
  readonly basket: Basket;
  /** The customer's opinions of products, by the product's `urlString`. */
  readonly opinions: Map<string, Opinion>;
  /** Every review received, so that tests notice one that was sent twice. */
  readonly reviews: (Opinion & { urlString: string })[] = [];
  /** The ids of products that the customer doesn't want to rate. */
  readonly skippedRatings = new Set<number>();
  /** The `urlString` of each product that was refunded after a dislike. */
  readonly refunded = new Set<string>();
  /** The customers and winemakers whom the customer follows, as paths such as "winemaker/marisol-vega". */
  readonly followed: Set<string>;
  /** Email addresses that the customer has invited. */
  readonly invited: Set<string>;
  /** The `urlString` of each group that the customer has joined. */
  readonly groups: Set<string>;
  readonly subscriptions: CustomerSubscription[];
  /** The shop's latest proposal for the first case of a new subscription. */
  firstCase: FirstCase | undefined;
  winePlan: WinePlan | undefined;
  readonly seedTaste: Taste | undefined;
  taste: Taste | undefined;
  readonly freeBottles: FreeBottleOffer[];
  /** Newest first. */
  readonly notifications: (SeedNotification & { id: number; hasRead: boolean })[];
  password: string;
  accountBalance: number;
  voucherBalance: number;
  /** A member's monthly savings, and the day of the month on which they are collected. */
  readonly monthlyPayment: SeedCustomer['monthlyPayment'];
  readonly needsCardCheck: boolean;
  readonly needsOrderReview: boolean;
  readonly hasNoEmptyList: boolean;
  /** The marketing messages that the customer wants: each kind together with a channel, such as "OFFERS EMAIL". */
  readonly wantedMessages: Set<string>;
  /** The pick-up stores that the customer has chosen. An order can be sent there instead of to an address. */
  readonly stores: SeedAddress[] = [];
  chosenAddressId: number | undefined;
  chosenMethod: string | undefined;
  /** Newest first. */
  readonly orders: PlacedOrder[];
  /** Bids in group deals. */
  readonly bids: Bid[];
  /**
   * The profile photo that the customer has uploaded, as a JPEG. Without one, the shop usually draws the customer's
   * initials.
   */
  photo: Uint8Array | undefined;

  constructor(seed: SeedCustomer, catalogue: Catalogue) {
    const copy = structuredClone(seed);
    this.details = copy.details;
    this.addresses = copy.addresses;
    this.cards = copy.cards;
    this.defaults = { shipping: copy.shippingTo, billing: undefined, card: undefined };
    renewDefaults(this);
    this.facebookToken = copy.facebookToken;
    this.password = copy.password;
    this.accountBalance = copy.accountBalance;
    this.voucherBalance = copy.voucherBalance;
    this.monthlyPayment = copy.details.sorvin
      ? (copy.monthlyPayment ?? { paymentAmount: 30, collectionDay: 1 + (copy.details.id % 28) })
      : undefined;
    this.needsCardCheck = copy.needsCardCheck ?? false;
    this.needsOrderReview = copy.needsOrderReview ?? false;
    this.hasNoEmptyList = copy.hasNoEmptyList ?? false;
    this.wantedMessages = new Set(copy.wantedMessages?.flatMap(onEveryChannel));
    this.basket = new Basket(catalogue, copy.details.id * 1000);

    const activity = structuredClone(seedOpinions[copy.details.urlString] ?? {});
    this.opinions = new Map(Object.entries(activity.opinions ?? {}));
    this.followed = new Set([
      ...(activity.followedMakers ?? []).map((maker) => `winemaker/${maker}`),
      ...(activity.followedCustomers ?? []).map((person) => `customer/${person}`),
      ...seedFollowed(copy.details.urlString),
    ]);
    this.invited = new Set(copy.details.urlString === 'emma-harding' ? invitedBefore : []);
    this.groups = new Set(firstGroupsOf(copy.details.urlString));
    this.subscriptions = structuredClone(seedSubscriptions[copy.details.urlString] ?? []).map(
      (subscription) => ({
        shipAddressId: copy.addresses[0]?.id,
        creditCardId: copy.cards[0]?.id,
        ...subscription,
      }),
    );
    this.winePlan = structuredClone(seedWinePlans[copy.details.urlString]);
    this.seedTaste = seedTastes[copy.details.urlString];
    this.taste = structuredClone(this.seedTaste);
    this.freeBottles = structuredClone(seedOffers[copy.details.urlString] ?? []);
    this.notifications = (seedNotifications[copy.details.urlString] ?? []).map((each, index) => ({
      hasRead: false,
      ...each,
      id: copy.details.id * 1000 + index,
    }));
    this.orders = copy.hasOrdered ? pastOrders(this, catalogue) : [];
    this.bids = pastBids(this.details.urlString);
  }

  /** The property of an item that contains the customer's price. */
  get priceProperty(): 'sorvinPrice' | 'salePrice' {
    return this.details.sorvin ? 'sorvinPrice' : 'salePrice';
  }

  /** Returns the customer's active subscriptions to an item. */
  subscriptionsTo(item: Item): CustomerSubscription[] {
    return this.subscriptions.filter(
      ({ isCancelled, itemUrl }) => itemUrl === item.urlString && !isCancelled,
    );
  }

  priceOf(item: Item): number {
    return item[this.priceProperty];
  }
}
