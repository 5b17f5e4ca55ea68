import { CartItem } from '../model/checkout/cart_item';
import type { ExpiredCartItem } from '../model/checkout/expired_cart_item';
import { BasketService } from '../services/basket_service';
import { HeapService } from '../services/heap_service';
import { quietly } from '../services/http/back_end_call';
import { singleton } from '../shared/singletons';
import { BasketBloc } from './basket_bloc';
import { BlocEventStateBase } from './bloc_event_state_base';
import { BasketEventAcknowledgeMessage, BasketEventFetch } from './events/bloc_basket_event';
import type { ExpiredItemsEventAdd } from './events/bloc_expired_items_event';
import { UpdateCartState } from './states/bloc_update_cart_state';

/** What analytics know of a line that ran out, also when something else takes its place. */
export const expiredCartItemProperties = (item: ExpiredCartItem) => ({
  product: item.name,
  product_url: item.productUrl,
  product_id: item.productId?.toString(),
  expiration_reason: item.expirationReason,
});

/** Replaces lines that ran out. Each is dimmed until the basket itself shows what came of it. */
export class ExpiredItemsBloc extends BlocEventStateBase<ExpiredItemsEventAdd, UpdateCartState> {
  static readonly instance = singleton('customer', () => new ExpiredItemsBloc());

  /** How much the basket held before an addition that may have arrived, by the line it was for. */
  private readonly unclear = new Map<number | undefined, number>();

  protected async *eventHandler(event: ExpiredItemsEventAdd): AsyncGenerator<UpdateCartState> {
    const { isAlternate, item } = event;
    // Two quick taps want it once.
    if (item.isUpdating) return;
    item.isUpdating = true;
    yield new UpdateCartState({ isFetching: true });
    const outcome = await this.add(event);
    const { isUncertain, itemRejected, itemUpdated, waitsForSignIn } = outcome;
    const basket = BasketBloc.instance();
    if (itemUpdated) {
      basket.emitEvent(new BasketEventAcknowledgeMessage(item, true));
      const name = isAlternate ? 'add_out_of_stock_alternate_item' : 'add_back_in_stock_item';
      HeapService.instance().track(name, { properties: () => expiredCartItemProperties(item) });
    } else {
      item.isUpdating = false;
      const load = {
        showFetching: false,
        skipIfRecent: false,
        withSummary: isUncertain,
        isQuiet: waitsForSignIn,
        // It has gone again since the basket was loaded.
        additionRefused: itemRejected,
        updatedCartItem: new CartItem({ name: item.name, quantity: item.quantity, stock: 0 }),
      };
      basket.emitEvent(new BasketEventFetch(load));
    }
    yield outcome;
  }

  protected override failureState({ item }: ExpiredItemsEventAdd): UpdateCartState {
    item.isUpdating = false;
    return new UpdateCartState({ hasNetworkFailure: true });
  }

  private async add(event: ExpiredItemsEventAdd): Promise<UpdateCartState> {
    const { isAlternate, item } = event;
    const caller = { event, bloc: this };
    const productId = isAlternate ? item.alternateProductId : item.productId;
    const quantity = item.quantity ?? 1;
    const { unclear } = this;
    /** Whether the basket has more of it than before. Nothing when it cannot be had. */
    const hasArrived = async (before: number) => {
      const reply = await BasketService.instance().fetchCart(caller, quietly);
      return reply?.cart && reply.cart.quantityOf(productId) > before;
    };

    const formerly = unclear.get(item.id);
    if (formerly !== undefined) {
      const isThere = await hasArrived(formerly);
      if (isThere === undefined) return new UpdateCartState({ isUncertain: true });
      unclear.delete(item.id);
      if (isThere) return new UpdateCartState({ itemUpdated: true });
    }
    const before = BasketBloc.instance().cart?.quantityOf(productId) ?? 0;
    const outcome = await BasketService.instance().increaseQuantity(
      productId,
      isAlternate ? 'out_of_stock_cart_message' : 'back_in_stock_cart_message',
      { quantity, buildEventProperties: () => expiredCartItemProperties(item) },
      caller,
    );
    if (!outcome.isUncertain) return outcome;
    const isThere = await hasArrived(before);
    if (isThere) return new UpdateCartState({ itemUpdated: true });
    if (isThere === undefined) unclear.set(item.id, before);
    return outcome;
  }
}
