import type { Order } from '../model/orders/order';
import type { OrderLine } from '../model/orders/order_line';
import { preferences } from '../platform/preferences';
import { reportError } from '../shared/error_reporter';
import { flag, int, jsonModel, list, text } from '../shared/json_model';
import { singleton } from '../shared/singletons';
import { pendingKeys } from './auth/pending_keys';
import { AuthService } from './auth_service';
import { readStoredJson } from './read_stored_json';

/** How long an order that was not found can still appear, counted from when it was sent. */
const longestDelay = 60 * 60 * 1000;

/** Describes one line of a basket or an order, so that both can be compared. */
export const lineText = (quantity: number | undefined, urlString: string | undefined): string =>
  `${quantity} x ${urlString}`;

/** An order that was sent, and whose result the customer hasn't seen yet. */
export class PendingOrder extends jsonModel({
  customerId: int,
  sentAt: int,
  /** The lines of the basket that was ordered, in the format of `lineText`. */
  basket: list(text),
  /** The customer's latest order before this one, if there was any. */
  formerId: int,
  formerDate: int,
  /** Set if the order was not found. The customer may then order again. */
  isGivenUp: flag,
}) {
  /** True if the given order is this pending order, and not another one, such as from the website. */
  isMadeAs({ createDate, id, orderLines, visibleOrderLines }: Order): boolean {
    const { basket = [], formerDate = -Infinity, formerId } = this;
    // Exclude older orders, too: if the previous order was cancelled, the one before it is now the latest.
    const isNew = id !== formerId && (createDate?.getTime() ?? Infinity) >= formerDate;
    const linesOf = (lines: readonly OrderLine[] = []) =>
      lines.map(({ productUrlString, quantity }) => lineText(quantity, productUrlString));
    const ordered = linesOf(orderLines);
    return (
      isNew &&
      basket.every((line) => ordered.includes(line)) &&
      // The retailer may add products that are not visible in a basket.
      linesOf(visibleOrderLines).every((line) => basket.includes(line))
    );
  }

  /**
   * True if an order that was not found can still appear. Stays true for longer if the phone's clock was set back,
   * which is better than a duplicate order.
   */
  get canStillArrive(): boolean {
    return Boolean(this.isGivenUp) && Date.now() - (this.sentAt ?? 0) < longestDelay;
  }
}

/**
 * Stores an order before it is sent, until the customer has seen the result, even if the app is closed or the session
 * ends. Nothing else may be ordered while the result is unknown.
 */
export class PendingOrderService {
  static readonly instance = singleton('app', () => new PendingOrderService());

  private readonly known = new Map<number, PendingOrder | undefined>();
  /** Orders that are about to be sent, by customer id. */
  private readonly preparations = new Map<number, Promise<PendingOrder | undefined>>();

  /** Returns the customer's pending order. Its result is unknown, or it was not found. */
  async find(): Promise<PendingOrder | undefined> {
    const customerId = AuthService.instance().customer?.id;
    if (customerId === undefined) return undefined;
    await this.preparations.get(customerId);
    if (!this.known.has(customerId)) {
      const stored = await readStoredJson(pendingKeys.order(customerId), (order) =>
        PendingOrder.fromJson(order),
      );
      if (!this.known.has(customerId)) this.known.set(customerId, stored);
    }
    return this.known.get(customerId);
  }

  /** Call in a new session: also returns a placed order whose confirmation the customer hasn't seen. */
  async findUnread(): Promise<PendingOrder | undefined> {
    const customerId = AuthService.instance().customer?.id;
    if (customerId !== undefined && !this.known.get(customerId)) this.known.delete(customerId);
    return this.find();
  }

  /**
   * Resolves once the order is stored, so that the next launch finds it. `prepare` returns the order, or `undefined` if
   * none will be sent. `find` waits for `prepare`.
   */
  async begin(prepare: () => Promise<PendingOrder | undefined>): Promise<PendingOrder | undefined> {
    const customerId = AuthService.instance().customer?.id ?? 0;
    const preparation = prepare().then(async (order) => {
      if (!order) return undefined;
      await this.keep(order);
      return order;
    });
    this.preparations.set(
      customerId,
      preparation.catch(() => undefined),
    );
    return preparation;
  }

  /** False if the result was already handled elsewhere, or if another customer has signed in. */
  isOpen({ customerId = 0, isGivenUp, sentAt }: PendingOrder): boolean {
    const isCurrent = AuthService.instance().customer?.id === customerId;
    const known = this.known.get(customerId);
    return isCurrent && known?.sentAt === sentAt && known?.isGivenUp === isGivenUp;
  }

  /** Returns true only for the first caller that finds the placed order. That caller has to show the confirmation. */
  confirm(order: PendingOrder): boolean {
    if (!this.isOpen(order)) return false;
    this.known.set(order.customerId ?? 0, undefined);
    return true;
  }

  /** Returns true only for the first caller that finds no order. That caller has to show the error. */
  giveUp(order: PendingOrder): boolean {
    if (!this.isOpen(order)) return false;
    void this.keep(Object.assign(new PendingOrder(), order, { isGivenUp: true }));
    return true;
  }

  /** Call once the customer sees the confirmation. */
  forget(): void {
    const customerId = AuthService.instance().customer?.id;
    // Keep another order that may be in flight.
    if (customerId === undefined || this.known.get(customerId)) return;
    this.known.set(customerId, undefined);
    preferences.delete(pendingKeys.order(customerId)).catch(reportError);
  }

  private async keep(order: PendingOrder): Promise<void> {
    const { customerId = 0 } = order;
    this.known.set(customerId, order);
    await preferences
      .writeText(pendingKeys.order(customerId), JSON.stringify(order))
      .catch(reportError);
  }
}
