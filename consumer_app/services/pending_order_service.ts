import type { Order } from '../model/orders/order';
import { preferences } from '../platform/preferences';
import { reportError } from '../shared/error_reporter';
import { int, jsonModel, text } from '../shared/json_model';
import { singleton } from '../shared/singletons';
import { AuthService } from './auth_service';

/** An order that was sent, and of which nothing has been heard yet. */
export class PendingOrder extends jsonModel({
  customerId: int,
  sentAt: int,
  /** What was in the basket. */
  basket: text,
  /** The customer's latest order before this one, if there was any. */
  formerId: int,
  formerDate: int,
}) {
  isFollowedBy({ createDate, id }: Order): boolean {
    const { formerDate = -Infinity, formerId } = this;
    // When the former one was cancelled, an even older order is the latest.
    return id !== formerId && (createDate?.getTime() ?? Infinity) >= formerDate;
  }
}

const keyOf = (customerId: number) => `pendingOrder_${customerId}`;

/**
 * Remembers an order from before it is sent until it is known what became of it, also when the app is
 * closed in between. Until then nothing may be ordered again.
 */
export class PendingOrderService {
  static readonly instance = singleton('app', () => new PendingOrderService());

  private readonly known = new Map<number, PendingOrder | undefined>();
  /** Orders that are about to be sent. */
  private readonly preparations = new Map<number, Promise<PendingOrder | undefined>>();

  async find(): Promise<PendingOrder | undefined> {
    const customerId = AuthService.instance().customer?.id;
    if (customerId === undefined) return undefined;
    await this.preparations.get(customerId);
    if (!this.known.has(customerId)) {
      const stored = await readStored(customerId);
      if (!this.known.has(customerId)) this.known.set(customerId, stored);
    }
    return this.known.get(customerId);
  }

  /**
   * Done when a new start of the app would find the order. `prepare` makes it, or nothing when there will
   * be none; whoever looks for an order meanwhile waits for that.
   */
  async begin(prepare: () => Promise<PendingOrder | undefined>): Promise<PendingOrder | undefined> {
    const customerId = AuthService.instance().customer?.id ?? 0;
    const preparation = prepare().then(async (order) => {
      if (!order) return undefined;
      this.known.set(customerId, order);
      await preferences.writeText(keyOf(customerId), JSON.stringify(order)).catch(reportError);
      return order;
    });
    this.preparations.set(
      customerId,
      preparation.catch(() => undefined),
    );
    return preparation;
  }

  /** False when it has ended already, or when somebody else has signed in. */
  isOpen({ customerId = 0, sentAt }: PendingOrder): boolean {
    const isCurrent = AuthService.instance().customer?.id === customerId;
    return isCurrent && this.known.get(customerId)?.sentAt === sentAt;
  }

  /** True for the first who knows what became of it, and who tells the customer. */
  end(order: PendingOrder): boolean {
    if (!this.isOpen(order)) return false;
    const { customerId = 0 } = order;
    this.known.set(customerId, undefined);
    preferences.delete(keyOf(customerId)).catch(reportError);
    return true;
  }
}

async function readStored(customerId: number): Promise<PendingOrder | undefined> {
  try {
    const text = await preferences.readText(keyOf(customerId));
    return text === undefined ? undefined : PendingOrder.fromJson(JSON.parse(text));
  } catch (error) {
    reportError(error);
    return undefined;
  }
}
