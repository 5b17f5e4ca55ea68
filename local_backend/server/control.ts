import { bareJson, ok, refused, Refusal, type Reply } from './reply.ts';
import { type Call, jsonOf } from './route.ts';
import { segmentsOf } from './router.ts';
import { demoCustomer } from '../shop/seed/customers.ts';
import { type DealName, seedDeals } from '../shop/seed/deals.ts';
import { fillBasket } from '../shop/seed/full_basket.ts';
import { olderOrders } from '../shop/seed/past_orders.ts';
import type { ScanName } from '../shop/scans.ts';
import { seedScans } from '../shop/seed/scans.ts';
import type { Shop } from '../shop/shop.ts';

/** `status` is 0 until the call is answered, and stays 0 when its connection was cut. */
interface CallRecord {
  method: string;
  path: string;
  status: number;
}

type FaultKind =
  | { fault: 'slow' | 'late'; value: number }
  | { fault: 'status' | 'code'; value: number; message: string }
  | { fault: 'text'; value: string; status: number }
  | { fault: 'drop' | 'lost' | 'lostSilently' };

type Fault = FaultKind & { method: string; path: string; left: number };

const longestDelay = 10 * 60 * 1000;

/** Lets a test or a developer make the back end fail, begin anew and say what it was asked. */
export class Control {
  private readonly shop: Shop;
  private faults: Fault[] = [];
  private calls: CallRecord[] = [];

  constructor(shop: Shop) {
    this.shop = shop;
  }

  handle(call: Call, command: string): Reply {
    try {
      switch (`${call.method} ${command}`) {
        case 'GET calls':
          return bareJson(this.calls);
        case 'POST fault':
          this.faults.push(readFault(jsonOf(call)));
          return ok();
        case 'POST reset':
          this.shop.reset();
          this.faults = [];
          this.calls = [];
          return ok();
        case 'POST basket':
          this.fillBasket(call.body === '' ? {} : jsonOf(call));
          return ok();
        case 'POST shelf': {
          const { wines } = jsonOf(call);
          if (!isWhole(wines, 1, 10_000)) return unusable('"wines" must be a number up to 10000.');
          this.shop.longShelf = this.shop.catalogue.manyWines(wines);
          return ok();
        }
        case 'POST orders': {
          const { orders } = jsonOf(call);
          if (!isWhole(orders, 1, 10_000)) {
            return unusable('"orders" must be a number up to 10000.');
          }
          const history = this.shop.customerByEmail(demoCustomer.email)!.orders;
          history.push(...olderOrders(history, orders - history.length));
          return ok();
        }
        case 'POST wall': {
          const { posts } = jsonOf(call);
          if (!isWhole(posts, 1, 10_000)) return unusable('"posts" must be a number up to 10000.');
          this.shop.walls.fill(posts);
          return ok();
        }
        case 'POST scan':
          this.shop.scans.chosen = readScan(jsonOf(call));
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
      if (error instanceof Refusal) return error.reply;
      throw error;
    }
  }

  private fillBasket({ emailAddress = demoCustomer.email, items }: Record<string, unknown>): void {
    const customer = this.shop.customerByEmail(String(emailAddress));
    if (!customer) return unusable('"emailAddress" must be that of a customer.');
    const wanted = items === undefined ? undefined : readQuantities(items);
    const unknown = Object.keys(wanted ?? {}).find((url) => !this.shop.catalogue.byUrl(url));
    if (unknown !== undefined) return unusable(`There is no item ${unknown}.`);
    fillBasket(customer, this.shop.catalogue, wanted);
  }

  private chooseDeal({ latest, endsIn }: Record<string, unknown>): void {
    const names = ['none', ...Object.keys(seedDeals)];
    if (typeof latest !== 'string' || !names.includes(latest)) {
      return unusable(`"latest" must be ${names.join(', ')}.`);
    }
    if (endsIn !== undefined && !isWhole(endsIn, 0, longestDelay)) {
      return unusable('"endsIn" must be a time in milliseconds.');
    }
    this.shop.deals.choose(latest as DealName | 'none', endsIn);
  }

  record(method: string, path: string): CallRecord {
    const record = { method, path, status: 0 };
    this.calls.push(record);
    return record;
  }

  async applyFault(record: CallRecord, work: () => Reply): Promise<Reply> {
    const fault = this.faults.find((each) => each.left > 0 && isFor(each, record));
    if (!fault) return work();
    fault.left -= 1;
    switch (fault.fault) {
      case 'slow': {
        // The work comes first, so that a late reply tells of an old state, as it would in a shop.
        const reply = work();
        await new Promise<void>((resolve) => {
          setTimeout(resolve, fault.value).unref();
        });
        return reply;
      }
      case 'late':
        setTimeout(work, fault.value).unref();
        return cutReply;
      case 'status':
        return refused(fault.value, fault.message);
      case 'code':
        return { ...refused(fault.value, fault.message), status: 200 };
      case 'text':
        return {
          status: fault.status,
          headers: { 'content-type': 'text/plain' },
          body: fault.value,
        };
      case 'lost':
        work();
        return cutReply;
      case 'lostSilently':
        work();
        return { ...cutReply, cut: 'silently' };
      case 'drop':
        return cutReply;
    }
  }
}

const cutReply: Reply = { status: 0, headers: {}, body: '', cut: 'noticeably' };

function isFor(fault: Fault, { method, path }: CallRecord): boolean {
  if (fault.method !== method) return false;
  return fault.path.endsWith('*') ? path.startsWith(fault.path.slice(0, -1)) : path === fault.path;
}

function readScan({ finds }: Record<string, unknown>): ScanName | undefined {
  const isKnown = typeof finds === 'string' && Object.hasOwn(seedScans, finds);
  if (finds === undefined || isKnown) return finds as ScanName | undefined;
  return unusable(`"finds" must be ${Object.keys(seedScans).join(', ')}, or be left out.`);
}

function readFault(rule: Record<string, unknown>): Fault {
  const { method, path, times = 1 } = rule;
  if (typeof method !== 'string' || !/^(GET|POST|PUT|PATCH|DELETE)$/i.test(method)) {
    return unusable('"method" must be GET, POST, PUT, PATCH or DELETE.');
  }
  const segments = typeof path === 'string' ? segmentsOf(path) : undefined;
  if (!segments) return unusable('"path" must be a path such as "cart/add" or "wines/*".');
  if (!isWhole(times, 1, Infinity)) return unusable('"times" must be a whole number above 0.');
  return {
    ...readKind(rule),
    method: method.toUpperCase(),
    path: segments.join('/'),
    left: times,
  };
}

function readKind({ fault, value, message, status = 200 }: Record<string, unknown>): FaultKind {
  switch (fault) {
    case 'slow':
    case 'late':
      if (!isWhole(value, 0, longestDelay)) {
        return unusable(`"value" must be the delay in milliseconds, at most ${longestDelay}.`);
      }
      return { fault, value };
    case 'status':
    case 'code':
      if (!isWhole(value, 200, 999)) return unusable('"value" must be a number from 200 to 999.');
      // Without a message a status reads like that of a server in front of the shop.
      return {
        fault,
        value,
        message: typeof message === 'string' ? message : fault === 'code' ? codeMessage : '',
      };
    case 'text':
      if (typeof value !== 'string') return unusable('"value" must be the text to answer.');
      if (!isWhole(status, 200, 999)) return unusable('"status" must be a number from 200 to 999.');
      return { fault, value, status };
    case 'drop':
    case 'lost':
    case 'lostSilently':
      return { fault };
    default:
      return unusable(
        '"fault" must be slow, late, status, code, drop, lost, lostSilently or text.',
      );
  }
}

const codeMessage = 'Sorry, we could not do that just now.';

function isWhole(value: unknown, least: number, most: number): value is number {
  return Number.isInteger(value) && Number(value) >= least && Number(value) <= most;
}

function readQuantities(items: unknown): Record<string, number> {
  const entries = Object.entries(items ?? {});
  const quantities = entries.filter((entry): entry is [string, number] => {
    return isWhole(entry[1], 1, Infinity);
  });
  if (quantities.length < entries.length) {
    return unusable('"items" must hold a quantity for each address, such as {"wine-liked": 6}.');
  }
  return Object.fromEntries(quantities);
}

function unusable(message: string): never {
  throw new Refusal(refused(400, message));
}
