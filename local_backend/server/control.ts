import { Faults } from './faults.ts';
import { bareJson, ok, refused, Refusal, type BackendResponse } from './backend_response.ts';
import { type Call, jsonOf } from './route.ts';
import { isWhole, longestDelay, refuse } from './rule_values.ts';
import type { CustomerState } from '../shop/customer_state.ts';
import { demoCustomer } from '../shop/seed/customers.ts';
import { type DealName, seedDeals } from '../shop/seed/deals.ts';
import { fillBasket } from '../shop/seed/full_basket.ts';
import { olderOrders } from '../shop/seed/past_orders.ts';
import type { ScanName } from '../shop/scans.ts';
import { seedScans } from '../shop/seed/scans.ts';
import type { Shop } from '../shop/shop.ts';
import { changeOnWebsite } from '../shop/website_changes.ts';

/** A request that the app has sent. `status` is 0 until the response is sent, and stays 0 if the connection was cut. */
interface CallRecord {
  method: string;
  path: string;
  status: number;
}

/**
 * Handles requests to `_control/…`. Tests and developers send them to simulate faults, to change the shop's state, or
 * to list the app's requests.
 */
export class Control {
  private readonly shop: Shop;
  private readonly faults = new Faults();
  private calls: CallRecord[] = [];

  constructor(shop: Shop) {
    this.shop = shop;
  }

  handle(call: Call, command: string): BackendResponse {
    try {
      switch (`${call.method} ${command}`) {
        case 'GET calls':
          return bareJson(this.calls);
        case 'POST fault':
          this.faults.add(jsonOf(call));
          return ok();
        case 'POST reset':
          this.shop.reset();
          this.faults.clear();
          this.calls = [];
          return ok();
        case 'POST basket':
          this.fillBasket(call.body === '' ? {} : jsonOf(call));
          return ok();
        case 'POST website': {
          const { emailAddress, ...changes } = jsonOf(call);
          if (changeOnWebsite(this.customerWith(emailAddress), changes)) return ok();
          return refuse('The customer has no such subscription or plan.');
        }
        case 'POST shelf': {
          const { wines } = jsonOf(call);
          if (!isWhole(wines, 1, 10_000)) return refuse('"wines" must be a number up to 10000.');
          this.shop.longShelf = this.shop.catalogue.manyWines(wines);
          return ok();
        }
        case 'POST orders': {
          const { orders } = jsonOf(call);
          if (!isWhole(orders, 1, 10_000)) {
            return refuse('"orders" must be a number up to 10000.');
          }
          const history = this.shop.customerByEmail(demoCustomer.email)!.orders;
          history.push(...olderOrders(history, orders - history.length));
          return ok();
        }
        case 'POST wall': {
          const { posts } = jsonOf(call);
          if (!isWhole(posts, 1, 10_000)) return refuse('"posts" must be a number up to 10000.');
          this.shop.walls.fill(posts);
          return ok();
        }
        case 'POST scan':
          this.shop.scans.chosen = parseScan(jsonOf(call));
          return ok();
        case 'POST deal':
          this.chooseDeal(jsonOf(call));
          return ok();
        case 'POST expire':
          this.shop.endAllSessions();
          return ok();
        default:
          return refused(404, `There is no control call ${call.method} ${command}.`);
      }
    } catch (error) {
      if (error instanceof Refusal) return error.response;
      throw error;
    }
  }

  private customerWith(emailAddress: unknown = demoCustomer.email): CustomerState {
    const customer = this.shop.customerByEmail(String(emailAddress));
    return customer ?? refuse('"emailAddress" must be that of a customer.');
  }

  private fillBasket({ emailAddress, items }: Record<string, unknown>): void {
    const customer = this.customerWith(emailAddress);
    const quantities = items === undefined ? undefined : parseQuantities(items);
    const unknown = Object.keys(quantities ?? {}).find((url) => !this.shop.catalogue.byUrl(url));
    if (unknown !== undefined) return refuse(`There is no item ${unknown}.`);
    fillBasket(customer, this.shop.catalogue, quantities);
  }

  private chooseDeal({ latest, endsIn }: Record<string, unknown>): void {
    const names = ['none', ...Object.keys(seedDeals)];
    if (typeof latest !== 'string' || !names.includes(latest)) {
      return refuse(`"latest" must be ${names.join(', ')}.`);
    }
    if (endsIn !== undefined && !isWhole(endsIn, 0, longestDelay)) {
      return refuse('"endsIn" must be a time in milliseconds.');
    }
    this.shop.deals.setLatest(latest as DealName | 'none', endsIn);
  }

  /** Responds to a request from the app, and records it. If a fault is set for this request, simulates the fault. */
  async respond(
    method: string,
    path: string,
    handleRequest: () => BackendResponse,
  ): Promise<BackendResponse> {
    const record = { method, path, status: 0 };
    this.calls.push(record);
    const response = await this.faults.apply(record, handleRequest);
    record.status = response.cut ? 0 : response.status;
    return response;
  }
}

function parseScan({ finds }: Record<string, unknown>): ScanName | undefined {
  const isKnown = typeof finds === 'string' && Object.hasOwn(seedScans, finds);
  if (finds === undefined || isKnown) return finds as ScanName | undefined;
  return refuse(`"finds" must be ${Object.keys(seedScans).join(', ')}, or be left out.`);
}

function parseQuantities(items: unknown): Record<string, number> {
  const entries = Object.entries(items ?? {});
  const quantities = entries.filter((entry): entry is [string, number] => {
    return isWhole(entry[1], 1, Infinity);
  });
  if (quantities.length < entries.length) {
    return refuse('"items" must contain quantities by urlString, such as {"wine-liked": 6}.');
  }
  return Object.fromEntries(quantities);
}
