import { Basket } from './basket.ts';
import type { Catalogue } from './catalogue.ts';
import type { CustomerDetails, SeedCustomer } from './seed/customers.ts';
import type { Item } from './seed/item.ts';
import { type Opinion, seedOpinions } from './seed/opinions.ts';

/** What the shop keeps for one customer. Each area of the shop adds a field of its own. */
export class CustomerState {
  readonly details: CustomerDetails;
  readonly addresses: SeedCustomer['addresses'];
  readonly cards: SeedCustomer['cards'];
  readonly facebookToken: string | undefined;
  readonly basket: Basket;
  /** By the product's address. */
  readonly opinions: Map<string, Opinion>;
  /** Such as "winemaker/marisol-vega". */
  readonly followed: Set<string>;
  /** Bottles of every new vintage, by the product's address. */
  readonly reservations: Map<string, number>;
  password: string;
  accountBalance: number;
  voucherBalance: number;
  hasOrdered: boolean;

  constructor(seed: SeedCustomer, catalogue: Catalogue) {
    const copy = structuredClone(seed);
    this.details = copy.details;
    this.addresses = copy.addresses;
    this.cards = copy.cards;
    this.facebookToken = copy.facebookToken;
    this.password = copy.password;
    this.accountBalance = copy.accountBalance;
    this.voucherBalance = copy.voucherBalance;
    this.hasOrdered = copy.hasOrdered;
    this.basket = new Basket(catalogue, copy.details.id * 1000);

    const tastes = structuredClone(seedOpinions[copy.details.urlString] ?? {});
    this.opinions = new Map(Object.entries(tastes.opinions ?? {}));
    this.followed = new Set(tastes.followedMakers?.map((maker) => `winemaker/${maker}`));
    this.reservations = new Map(Object.entries(tastes.reservations ?? {}));
  }

  /** Which of an item's prices this customer pays. */
  get priceName(): 'sorvinPrice' | 'salePrice' {
    return this.details.sorvin ? 'sorvinPrice' : 'salePrice';
  }

  priceOf(item: Item): number {
    return item[this.priceName];
  }
}
