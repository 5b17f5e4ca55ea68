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
   * True if the given order from the back end is this pending order. It could also be another one, such as from the
   * website.
   */
  matches({ createDate, id, orderLines, visibleOrderLines }: Order): boolean {
    const { basket = [], formerDate = -Infinity, formerId } = this;
    // The order with `formerId` may have been cancelled. The back end then returns an even older order as the latest
    // one, so compare the dates, too.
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
   * True if the app has stopped searching for the order, but the order can still appear at the back end. Stays true for
   * longer if the phone's clock was set back, which is better than a duplicate order.
   */
  get canStillArrive(): boolean {
    return Boolean(this.isGivenUp) && Date.now() - (this.sentAt ?? 0) < maxDelay;
  }
}

/**
 * Stores an order from before it is sent until the customer has seen the confirmation. The stored order outlasts the
 * session and a restart of the app. Nothing else may be ordered while the result is unknown.
 */
export class PendingOrderService {
  static readonly instance = singleton('app', () => new PendingOrderService());

  private readonly orders = new Map<number, PendingOrder | undefined>();
  /** The promises of `begin`, by customer id. `find` waits for them. */
  private readonly preparations = new Map<number, Promise<PendingOrder | undefined>>();

  /**
   * Returns the customer's latest order, unless it was confirmed since the app's launch. If `isGivenUp` is set, the
   * order was refused or not found. Otherwise, its result is unknown.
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
   * Like `find`, but also returns an order that was confirmed since the launch, if the customer hasn't seen the
   * confirmation yet. Call this in a new session.
   */
  async findUnread(): Promise<PendingOrder | undefined> {
    const customerId = AuthService.instance().customer?.id;
    if (customerId !== undefined && !this.orders.get(customerId)) this.orders.delete(customerId);
    return this.find();
  }

  /**
   * Stores the order that `prepare` returns, so that the next launch finds it. `prepare` returns `undefined` if no
   * order will be sent. While `prepare` runs, `find` waits.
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
   * True if the order was neither confirmed nor given up since the caller loaded it, and its customer is still signed
   * in.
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
  giveUp(order: PendingOrder): boolean {
    if (!this.isUnresolved(order)) return false;
    void this.store(Object.assign(new PendingOrder(), order, { isGivenUp: true }));
    return true;
  }

  /** Deletes the stored order. Call this once the customer sees the confirmation. */
  forget(): void {
    const customerId = AuthService.instance().customer?.id;
    // Keep an order that isn't confirmed yet: it may still have been placed.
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
