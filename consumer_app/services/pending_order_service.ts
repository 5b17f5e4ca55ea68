import type { Order } from '../model/orders/order';
import type { OrderLine } from '../model/orders/order_line';
import { preferences } from '../platform/preferences';
import { reportError } from '../shared/error_reporter';
import { flag, int, jsonModel, list, text } from '../shared/json_model';
import { singleton } from '../shared/singletons';
import { pendingKeys } from './auth/pending_keys';
import { AuthService } from './auth_service';
import { readStoredJson } from './read_stored_json';

/** How long an order can take to appear at the back end, in milliseconds. */
const maxDelay = 60 * 60 * 1000;

/** Describes a product and its quantity, so that the products of a basket and an order can be compared. */
export const lineText = (quantity: number | undefined, urlString: string | undefined): string =>
  `${quantity} x ${urlString}`;

/** An order whose confirmation the customer hasn't seen yet. */
export class PendingOrder extends jsonModel({
  customerId: int,
  sentAt: int,
  /** The products of the basket that was ordered, each in the format of `lineText`. */
  basket: list(text),
  /** The id of the customer's latest order before this one, if there was any. */
  formerId: int,
  formerDate: int,
  /** Set if the order was refused, or not found at the back end in time. The customer may then order again. */
  isGivenUp: flag,
}) {
  /**
   * True if the given order from the back end is this one. The customer may have placed others, for example on the
   * website.
   */
  matches({ createDate, id, orderLines, visibleOrderLines }: Order): boolean {
    const { basket = [], formerDate = -Infinity, formerId } = this;
    // Compare the dates, too. If the previous order was cancelled, the back end returns an even older one as the
    // latest.
    const isNew = id !== formerId && (createDate?.getTime() ?? Infinity) >= formerDate;
    const linesOf = (lines: readonly OrderLine[] = []) =>
      lines.map(({ productUrlString, quantity }) => lineText(quantity, productUrlString));
    const ordered = linesOf(orderLines);
    return (
      isNew &&
      basket.every((line) => ordered.includes(line)) &&
      // Compare only the visible lines. The retailer may have added other products, which were never in the basket.
      linesOf(visibleOrderLines).every((line) => basket.includes(line))
    );
  }

  /**
   * True if the order was refused or not found, but can still appear at the back end. If the phone's clock was set
   * back, this stays true for too long, which is better than a duplicate order.
   */
  get canStillArrive(): boolean {
    return Boolean(this.isGivenUp) && Date.now() - (this.sentAt ?? 0) < maxDelay;
  }
}

/**
 * Stores each order before it is sent, and deletes it once the customer has seen the confirmation. So the app can show
 * the result even after a restart or a new sign-in. While the result is unknown, the customer can't order again.
 */
export class PendingOrderService {
  static readonly instance = singleton('app', () => new PendingOrderService());

  private readonly orders = new Map<number, PendingOrder | undefined>();
  /** The promises of `begin`, by customer id. `find` waits for them. */
  private readonly preparations = new Map<number, Promise<PendingOrder | undefined>>();

  /**
   * Returns the customer's latest order. Returns `undefined` if there is none, or if it was confirmed in this session.
   * If `isGivenUp` is set, the order was refused or not found. If not, its result is unknown.
   */
  async find(): Promise<PendingOrder | undefined> {
    const customerId = AuthService.instance().customer?.id;
    if (customerId === undefined) return undefined;
    await this.preparations.get(customerId);
    if (!this.orders.has(customerId)) {
      const stored = await readStoredJson(pendingKeys.order(customerId), (order) =>
        PendingOrder.fromJson(order),
      );
      if (!this.orders.has(customerId)) this.orders.set(customerId, stored);
    }
    return this.orders.get(customerId);
  }

  /**
   * Like `find`, but also returns a confirmed order until the customer has seen the confirmation. Call this at the
   * start of a session.
   */
  async findUnread(): Promise<PendingOrder | undefined> {
    const customerId = AuthService.instance().customer?.id;
    if (customerId !== undefined && !this.orders.get(customerId)) this.orders.delete(customerId);
    return this.find();
  }

  /**
   * Stores an order before it is sent, so that the next launch can check whether it was placed. `prepare` returns the
   * order, or `undefined` if none will be sent. While `prepare` runs, `find` waits.
   */
  async begin(prepare: () => Promise<PendingOrder | undefined>): Promise<PendingOrder | undefined> {
    const customerId = AuthService.instance().customer?.id ?? 0;
    const preparation = prepare().then(async (order) => {
      if (!order) return undefined;
      await this.store(order);
      return order;
    });
    this.preparations.set(
      customerId,
      preparation.catch(() => undefined),
    );
    return preparation;
  }

  /**
   * True if neither `confirm` nor `markUnconfirmed` has changed this order since the caller loaded it. False if its
   * customer has signed out.
   */
  isUnresolved({ customerId = 0, isGivenUp, sentAt }: PendingOrder): boolean {
    const isCurrent = AuthService.instance().customer?.id === customerId;
    const latest = this.orders.get(customerId);
    return isCurrent && latest?.sentAt === sentAt && latest?.isGivenUp === isGivenUp;
  }

  /**
   * Records that the order was found at the back end. Returns true only for the first caller, which has to show the
   * confirmation.
   */
  confirm(order: PendingOrder): boolean {
    if (!this.isUnresolved(order)) return false;
    this.orders.set(order.customerId ?? 0, undefined);
    return true;
  }

  /**
   * Records that the order was refused, or not found in time. Returns true only for the first caller, which has to show
   * the error.
   */
  markUnconfirmed(order: PendingOrder): boolean {
    if (!this.isUnresolved(order)) return false;
    void this.store(Object.assign(new PendingOrder(), order, { isGivenUp: true }));
    return true;
  }

  /** Deletes the stored order. Call this once the customer sees the confirmation. */
  forget(): void {
    const customerId = AuthService.instance().customer?.id;
    // Don't delete an order that isn't confirmed yet: the back end may have received it.
    if (customerId === undefined || this.orders.get(customerId)) return;
    this.orders.set(customerId, undefined);
    preferences.delete(pendingKeys.order(customerId)).catch(reportError);
  }

  private async store(order: PendingOrder): Promise<void> {
    const { customerId = 0 } = order;
    this.orders.set(customerId, order);
    await preferences
      .writeText(pendingKeys.order(customerId), JSON.stringify(order))
      .catch(reportError);
  }
}
