import { CartItem } from '../model/checkout/cart_item';
import type { ExpiredCartItem } from '../model/checkout/expired_cart_item';
import { BasketService } from '../services/basket_service';
import type { BasketOutcome } from '../services/basket_service';
import { HeapService } from '../services/heap_service';
import { checkApplied } from '../services/http/back_end_call';
import { HttpService } from '../services/http_service';
import { followUp } from '../shared/event_origin';
import { singleton } from '../shared/singletons';
import { BasketBloc } from './basket_bloc';
import { BlocEventStateBase } from './bloc_event_state_base';
import { BasketEventAcknowledgeMessage, BasketEventFetch } from './events/bloc_basket_event';
import type { ExpiredItemsEventAdd } from './events/bloc_expired_items_event';
import { UpdateCartState } from './states/bloc_update_cart_state';

const expiredCartItemProperties = (item: ExpiredCartItem) => ({
  product: item.name,
  product_url: item.productUrl,
  product_id: item.productId?.toString(),
  expiration_reason: item.expirationReason,
});

/** The analytics properties of the product that is added for a sold-out line. */
export const addedItemProperties = (item: ExpiredCartItem, isAlternate: boolean) => ({
  ...expiredCartItemProperties(item),
  ...(isAlternate && {
    product: item.alternateProductName,
    product_url: item.alternateProductUrlString,
    product_id: item.alternateProductId?.toString(),
  }),
});

/**
 * Adds a product to the basket to replace a sold-out line: another product, or the same one if it is back in stock. The
 * sold-out line is dimmed while this is in progress.
 */
export class ExpiredItemsBloc extends BlocEventStateBase<ExpiredItemsEventAdd, UpdateCartState> {
  static readonly instance = singleton('customer', () => new ExpiredItemsBloc());

  /**
   * The quantity of the product in the basket before the first attempt to add it, minus `netAdditionsOf` the product at
   * that time. By the ids of the sold-out line and the product. Without these quantities, a second attempt would add the
   * product twice if the first one was applied late.
   */
  private readonly previousQuantities = new Map<string, number>();

  protected async *eventHandler(event: ExpiredItemsEventAdd): AsyncGenerator<UpdateCartState> {
    const { isAlternate, item } = event;
    // Ignore a double tap.
    if (item.isUpdating) return;
    item.isUpdating = true;
    yield new UpdateCartState({ isFetching: true });
    const { isRejected, outcome } = await this.add(event);
    const basket = BasketBloc.instance();
    if (outcome === 'done') {
      // Remove the sold-out line even if the customer has cancelled the password prompt of another request during this
      // one, unless the session is still expired.
      HttpService.instance().resumeSlowChange({ event, bloc: this });
      basket.emitEvent(followUp(new BasketEventAcknowledgeMessage(item, true), event));
      const name = isAlternate ? 'add_out_of_stock_alternate_item' : 'add_back_in_stock_item';
      HeapService.instance().track(name, { properties: () => expiredCartItemProperties(item) });
    } else {
      item.isUpdating = false;
      const load = {
        withSummary: outcome === 'lost',
        // The back end refuses to add the product if it has sold out again.
        additionRefused: isRejected,
        updatedCartItem: new CartItem({ name: item.name, quantity: item.quantity, stock: 0 }),
      };
      basket.emitEvent(followUp(new BasketEventFetch(load), event));
    }
    yield new UpdateCartState({ itemUpdated: outcome === 'done' });
  }

  protected override failureState({ item }: ExpiredItemsEventAdd): UpdateCartState {
    item.isUpdating = false;
    return new UpdateCartState();
  }

  private async add(event: ExpiredItemsEventAdd): Promise<BasketOutcome> {
    const { isAlternate, item } = event;
    const caller = { event, bloc: this };
    const service = BasketService.instance();
    const productId = isAlternate ? item.alternateProductId : item.productId;
    const quantity = item.quantity ?? 1;
    const { previousQuantities } = this;
    const key = `${item.id} ${productId}`;
    const shownQuantity = BasketBloc.instance().cart?.quantityOf(productId) ?? 0;
    const previousQuantity =
      previousQuantities.get(key) ?? shownQuantity - service.netAdditionsOf(productId);
    const isApplied = () => service.isAdded(productId, previousQuantity, caller);

    if (previousQuantities.has(key)) {
      const check = await checkApplied(caller, isApplied);
      if (check !== 'notApplied')
        return { outcome: check === 'applied' ? 'done' : 'lost', isRejected: false };
    }
    const result = await service.increaseQuantity(
      productId,
      isAlternate ? 'out_of_stock_cart_message' : 'back_in_stock_cart_message',
      { isApplied, quantity, buildEventProperties: () => addedItemProperties(item, isAlternate) },
      caller,
    );
    // The back end can still apply a lost request, even after the checks have ended.
    if (result.outcome === 'lost') previousQuantities.set(key, previousQuantity);
    // `netAdditionsOf` now includes this addition.
    if (result.outcome === 'done') previousQuantities.set(key, previousQuantity - quantity);
    return result;
  }
}
