import type { Order } from '../model/orders/order';
import type { OrderLine } from '../model/orders/order_line';
import { preferences } from '../platform/preferences';
import { reportError } from '../shared/error_reporter';
import { flag, int, jsonModel, list, text } from '../shared/json_model';
import { singleton } from '../shared/singletons';
import { pendingKeys } from './auth/pending_keys';
import { AuthService } from './auth_service';
import { readStoredJson } from './read_stored_json';

/** How long after its press an order that was not found can still turn up. */
const longestDelay = 60 * 60 * 1000;

/** One line of a basket or an order, by what names the item in both. */
export const lineText = (quantity: number | undefined, urlString: string | undefined): string =>
  `${quantity} x ${urlString}`;

/** An order that was sent, and of which the customer has not heard yet. */
export class PendingOrder extends jsonModel({
  customerId: int,
  sentAt: int,
  /** What was in the basket, in lines. */
  basket: list(text),
  /** The customer's latest order before this one, if there was any. */
  formerId: int,
  formerDate: int,
  /** It was not found, and the customer may order again. */
  isGivenUp: flag,
}) {
  /** Whether the latest order is this one. It can also be another, from the website. */
  isMadeAs({ createDate, id, orderLines, visibleOrderLines }: Order): boolean {
    const { basket = [], formerDate = -Infinity, formerId } = this;
    // When the former one was cancelled, an even older order is the latest.
    const isNew = id !== formerId && (createDate?.getTime() ?? Infinity) >= formerDate;
    const linesOf = (lines: readonly OrderLine[] = []) =>
      lines.map(({ productUrlString, quantity }) => lineText(quantity, productUrlString));
    const ordered = linesOf(orderLines);
    return (
      isNew &&
      basket.every((line) => ordered.includes(line)) &&
      // The retailer may add something that nobody sees in a basket.
      linesOf(visibleOrderLines).every((line) => basket.includes(line))
    );
  }

  /** Also when the phone's clock was set back since: rather for too long than an order made twice. */
  get canTurnUp(): boolean {
    return Boolean(this.isGivenUp) && Date.now() - (this.sentAt ?? 0) < longestDelay;
  }
}

/**
 * Remembers an order from before it is sent until the customer has read what became of it, also when the
 * app is closed or the session ends in between. Nothing may be ordered while that is not known.
 */
export class PendingOrderService {
  static readonly instance = singleton('app', () => new PendingOrderService());

  private readonly known = new Map<number, PendingOrder | undefined>();
  /** Orders that are about to be sent. */
  private readonly preparations = new Map<number, Promise<PendingOrder | undefined>>();

  /** An order of which nothing is known yet, or one that was given up. */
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

  /** For a new session, which also finds an order whose thanks nobody saw. */
  async findUnread(): Promise<PendingOrder | undefined> {
    const customerId = AuthService.instance().customer?.id;
    if (customerId !== undefined && !this.known.get(customerId)) this.known.delete(customerId);
    return this.find();
  }

  /**
   * Done when a new start of the app would find the order. `prepare` makes it, or nothing when there will
   * be none; whoever looks for an order meanwhile waits for that.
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

  /** False when somebody else knows what became of it, or has signed in. */
  isOpen({ customerId = 0, isGivenUp, sentAt }: PendingOrder): boolean {
    const isCurrent = AuthService.instance().customer?.id === customerId;
    const known = this.known.get(customerId);
    return isCurrent && known?.sentAt === sentAt && known?.isGivenUp === isGivenUp;
  }

  /** True for the first who knows that it was made. The thanks then have to come in sight. */
  confirm(order: PendingOrder): boolean {
    if (!this.isOpen(order)) return false;
    this.known.set(order.customerId ?? 0, undefined);
    return true;
  }

  /** True for the first who found nothing, and who tells the customer. */
  giveUp(order: PendingOrder): boolean {
    if (!this.isOpen(order)) return false;
    void this.keep(Object.assign(new PendingOrder(), order, { isGivenUp: true }));
    return true;
  }

  /** The customer sees the thanks. */
  forget(): void {
    const customerId = AuthService.instance().customer?.id;
    // Another one may be on its way.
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
