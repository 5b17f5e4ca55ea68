import { CartItem } from '../model/checkout/cart_item';
import type { ExpiredCartItem } from '../model/checkout/expired_cart_item';
import { BasketService } from '../services/basket_service';
import type { BasketOutcome } from '../services/basket_service';
import { HeapService } from '../services/heap_service';
import { checkApplied } from '../services/http/back_end_call';
import { reportLost } from '../services/http/changes';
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
 * Returns the event's line as the basket shows it now. "Retry" emits an event whose line may have been reloaded since. If
 * the basket no longer has the line, returns the event's own.
 */
const shownLineOf = ({ item }: ExpiredItemsEventAdd): ExpiredCartItem =>
  BasketBloc.instance().cart?.expiredCartItems?.find((each) => each?.id === item.id) ?? item;

/**
 * Adds a product to the basket to replace a sold-out line: another product, or the same one if it is back in stock. The
 * sold-out line is dimmed while this is in progress.
 */
export class ExpiredItemsBloc extends BlocEventStateBase<ExpiredItemsEventAdd, UpdateCartState> {
  static readonly instance = singleton('customer', () => new ExpiredItemsBloc());

  /**
   * For each product that was or may have been added, the `baseline` with which `BasketService.isAdded` finds the
   * addition. By the ids of the sold-out line and the product. Without it, a second attempt would add the product twice
   * if the first one was applied late.
   */
  private readonly baselines = new Map<string, number>();

  protected async *eventHandler(event: ExpiredItemsEventAdd): AsyncGenerator<UpdateCartState> {
    const { isAlternate } = event;
    const item = shownLineOf(event);
    // Ignore a double tap.
    if (item.isUpdating) return;
    item.isUpdating = true;
    yield new UpdateCartState({ isFetching: true });
    const { isRejected, outcome } = await this.add(event);
    const basket = BasketBloc.instance();
    if (outcome === 'done') {
      // Now remove the sold-out line, even if the customer has cancelled the password prompt of another request during the
      // addition, unless the session is still expired. `resumeSlowChange` is only for this removal, which costs nothing.
      HttpService.instance().resumeSlowChange({ event, bloc: this });
      basket.emitEvent(followUp(new BasketEventAcknowledgeMessage(item, true), event));
      const name = isAlternate ? 'add_out_of_stock_alternate_item' : 'add_back_in_stock_item';
      HeapService.instance().track(name, { properties: () => expiredCartItemProperties(item) });
    } else {
      item.isUpdating = false;
      const load = {
        isUncertain: outcome === 'lost',
        // The customer already sees an error for the lost addition.
        isSilent: outcome === 'lost',
        // The back end refuses to add the product if it has sold out again.
        additionRefused: isRejected,
        updatedCartItem: new CartItem({ name: item.name, quantity: item.quantity, stock: 0 }),
      };
      basket.emitEvent(followUp(new BasketEventFetch(load), event));
    }
    yield new UpdateCartState({ itemUpdated: outcome === 'done' });
  }

  protected override failureState(event: ExpiredItemsEventAdd): UpdateCartState {
    shownLineOf(event).isUpdating = false;
    return new UpdateCartState();
  }

  private async add(event: ExpiredItemsEventAdd): Promise<BasketOutcome> {
    const { isAlternate, item } = event;
    const caller = { event, bloc: this };
    const service = BasketService.instance();
    const productId = isAlternate ? item.alternateProductId : item.productId;
    const quantity = item.quantity ?? 1;
    const { baselines } = this;
    const key = `${item.id} ${productId}`;
    const shownQuantity = BasketBloc.instance().cart?.quantityOf(productId) ?? 0;
    const baseline = baselines.get(key) ?? shownQuantity - service.netAdditionsOf(productId);
    const isApplied = () => service.isAdded(productId, baseline, caller);

    if (baselines.has(key)) {
      const check = await checkApplied(caller, isApplied);
      if (check === 'applied') return { outcome: 'done', isRejected: false };
      if (check !== 'notApplied')
        return { outcome: reportLost(caller, check, {}), isRejected: false };
    }
    const result = await service.increaseQuantity(
      productId,
      isAlternate ? 'out_of_stock_cart_message' : 'back_in_stock_cart_message',
      { isApplied, quantity, buildEventProperties: () => addedItemProperties(item, isAlternate) },
      caller,
    );
    // The back end can still apply a lost request, even after the checks have ended.
    if (result.outcome === 'lost') baselines.set(key, baseline);
    // `netAdditionsOf` now includes this addition. Lower the baseline, so that a later check still finds the addition.
    if (result.outcome === 'done') baselines.set(key, baseline - quantity);
    return result;
  }
}
