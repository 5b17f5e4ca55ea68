import { Catalogue } from './catalogue.ts';
import { CustomerState } from './customer_state.ts';
import { Deals } from './deals.ts';
import { Scans } from './scans.ts';
import { seedCustomers } from './seed/customers.ts';
import type { Item } from './seed/item.ts';
import { Uploads } from './uploads/uploads.ts';
import { Walls } from './walls/walls.ts';

/** A customer's report about another customer or a winemaker. */
interface Report {
  /** The `urlString` of the reported person. */
  about: string;
  /** The `urlString` of the customer who has sent the report. */
  by: string;
  reason: string;
}

interface PaymentPage {
  customer: CustomerState;
  /** For a new card: the id of its billing address. For the verification of a card: the id of the card. */
  id: number;
}

/** All data of the local back end, kept in memory. */
export class Shop {
  catalogue = new Catalogue();
  customers = customersOf(this.catalogue);
  /** If set, replaces the items of every assortment and of every winemaker, for testing very long lists. */
  longShelf: Item[] | undefined;
  deals = new Deals();
  uploads = new Uploads();
  scans = new Scans();
  walls = new Walls();
  reports: Report[] = [];
  private lastOrderId = 7_204_113;
  private lastSavedId = 320_000;
  /** The payment forms that are open, by key. */
  private readonly paymentPages = new Map<string, PaymentPage>();
  private readonly sessions = new Map<string, CustomerState>();

  reset(): void {
    this.catalogue = new Catalogue();
    this.customers = customersOf(this.catalogue);
    this.longShelf = undefined;
    this.deals = new Deals();
    this.uploads = new Uploads();
    this.scans = new Scans();
    this.walls = new Walls();
    this.reports = [];
    this.sessions.clear();
    this.paymentPages.clear();
  }

  nextOrderId(): number {
    this.lastOrderId += 1;
    return this.lastOrderId;
  }

  /** Returns an id for a new address, card or subscription. */
  nextSavedId(): number {
    this.lastSavedId += 1;
    return this.lastSavedId;
  }

  openPaymentPage(customer: CustomerState, id: number): string {
    const key = crypto.randomUUID();
    this.paymentPages.set(key, { customer, id });
    return key;
  }

  /** Returns the data of an open payment form, and closes the form: each key is valid only once. */
  takePaymentPage(key: string | null): PaymentPage | undefined {
    const page = this.paymentPages.get(key ?? '');
    this.paymentPages.delete(key ?? '');
    return page;
  }

  /** Returns a new token. The customer's earlier tokens stay valid. */
  startSession(customer: CustomerState): string {
    const token = crypto.randomUUID().replaceAll('-', '');
    this.sessions.set(token, customer);
    return token;
  }

  endAllSessions(): void {
    this.sessions.clear();
  }

  /**
   * Returns the customer who has sent the request. A session cookie overrides the token, as on some real servers. So
   * tests fail if the app wrongly sends the previous customer's cookie.
   */
  customerOf({ authorization, cookie }: Record<string, unknown>): CustomerState | undefined {
    const [, cookieToken = ''] = /\bsession=([^;]+)/.exec(String(cookie)) ?? [];
    const [, token = ''] = /^JWTBearer (\S+)$/.exec(String(authorization)) ?? [];
    return this.sessions.get(cookieToken) ?? this.sessions.get(token);
  }

  customerByEmail(emailAddress: string | null): CustomerState | undefined {
    const normalizedEmail = emailAddress?.trim().toLowerCase();
    return this.customers.find(
      (each) => each.details.emailAddress.toLowerCase() === normalizedEmail,
    );
  }
}

function customersOf(catalogue: Catalogue): CustomerState[] {
  return seedCustomers.map((seed) => new CustomerState(seed, catalogue));
}
