import type { Call } from '../server/route.ts';
import { Catalogue } from './catalogue.ts';
import { CustomerState } from './customer_state.ts';
import { Deals } from './deals.ts';
import { Scans } from './scans.ts';
import { seedCustomers } from './seed/customers.ts';
import type { Item } from './seed/item.ts';
import { Uploads } from './uploads/uploads.ts';
import { Walls } from './walls/walls.ts';

/** Somebody has told the shop about another customer. */
interface Report {
  /** Addresses of customers. */
  about: string;
  by: string;
  reason: string;
}

interface PaymentPage {
  customer: CustomerState;
  id: number;
}

/** Everything the shop knows, in memory. */
export class Shop {
  catalogue = new Catalogue();
  customers = customersOf(this.catalogue);
  /** Stands in for every shelf when somebody wants to see a very long one. */
  longShelf: Item[] | undefined;
  deals = new Deals();
  uploads = new Uploads();
  scans = new Scans();
  walls = new Walls();
  reports: Report[] = [];
  private lastOrderId = 7_204_113;
  private lastSavedId = 320_000;
  /** By their keys: whose they are, and the address or card that they are about. */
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

  /** For an address, a card or a subscription. */
  nextSavedId(): number {
    this.lastSavedId += 1;
    return this.lastSavedId;
  }

  openPaymentPage(customer: CustomerState, id: number): string {
    const key = crypto.randomUUID();
    this.paymentPages.set(key, { customer, id });
    return key;
  }

  /** Each page counts once. */
  takePaymentPage(key: string | null): PaymentPage | undefined {
    const page = this.paymentPages.get(key ?? '');
    this.paymentPages.delete(key ?? '');
    return page;
  }

  /** A new token. The customer's earlier ones stay valid. */
  startSession(customer: CustomerState): string {
    const token = crypto.randomUUID().replaceAll('-', '');
    this.sessions.set(token, customer);
    return token;
  }

  endAllSessions(): void {
    this.sessions.clear();
  }

  /** A cookie counts before the token. */
  customerOf({ authorization, cookie }: Call['headers']): CustomerState | undefined {
    const [, ofCookie = ''] = /\bsession=([^;]+)/.exec(String(cookie)) ?? [];
    const [, token = ''] = /^JWTBearer (\S+)$/.exec(String(authorization)) ?? [];
    return this.sessions.get(ofCookie) ?? this.sessions.get(token);
  }

  customerByEmail(emailAddress: string | null): CustomerState | undefined {
    const wanted = emailAddress?.trim().toLowerCase();
    return this.customers.find((each) => each.details.emailAddress.toLowerCase() === wanted);
  }
}

function customersOf(catalogue: Catalogue): CustomerState[] {
  return seedCustomers.map((seed) => new CustomerState(seed, catalogue));
}
