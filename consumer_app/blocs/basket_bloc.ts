import type { CartItem } from '../model/checkout/cart_item';
import type { AssortmentType } from '../model/product/assortment_type';
import { noUpsellShelf } from '../services/basket_content_service';
import { HeapService } from '../services/heap_service';
import { singleton } from '../shared/singletons';
import { BasketLoader } from './basket_loader';
import {
  BasketEventAcknowledgeMessage,
  BasketEventCheckoutAfterStashing,
  BasketEventFetch,
  BasketEventFetchSummary,
  BasketEventStashPhysicalItems,
  BasketEventUpsellFetchRules,
} from './events/bloc_basket_event';
import type { BasketEvent } from './events/bloc_basket_event';
import {
  UpdateCartEventDecrease,
  UpdateCartEventFetching,
  UpdateCartEventIncrease,
  UpdateCartEventUndo,
} from './events/bloc_update_cart_event';
import type { CartItemEvent } from './events/bloc_update_cart_event';
import { BasketState } from './states/bloc_basket_state';
import type { UpdateCartState } from './states/bloc_update_cart_state';

const silentFetch = () => new BasketEventFetch({ showFetching: false, skipIfRecent: false });

/** The customer's basket. Views read the fields; the states tell them when to, and what is going on. */
export class BasketBloc extends BasketLoader {
  static readonly instance = singleton('customer', () => new BasketBloc());

  upsellAssortmentType: AssortmentType | undefined;
  upsellTitle: string | undefined;
  upsellType = noUpsellShelf.type;
  private readonly undoneRemovals = new WeakSet<CartItem>();

  protected async *eventHandler(event: BasketEvent | CartItemEvent): AsyncGenerator<BasketState> {
    if (event instanceof BasketEventFetch) yield* this.fetch(event);
    else if (event instanceof BasketEventUpsellFetchRules) await this.chooseUpsell(event);
    else if (event instanceof BasketEventFetchSummary) yield* this.fetchSummary(event);
    else if (event instanceof BasketEventAcknowledgeMessage) yield* this.acknowledge(event);
    else if (event instanceof UpdateCartEventIncrease) await this.increase(event);
    else if (event instanceof UpdateCartEventFetching) {
      this.updatingItems.set(event.cartItem.id, event.cartItem);
      yield new BasketState({ isLoaded: true });
    } else if (event instanceof UpdateCartEventDecrease) await this.decrease(event);
    else if (event instanceof UpdateCartEventUndo) this.undo(event);
    else if (event instanceof BasketEventStashPhysicalItems) {
      yield new BasketState({ isStashingItems: true });
      const stashComplete = await this.basketService.savePhysicalItems(event, this);
      yield new BasketState({ stashComplete });
      if (!stashComplete) this.emitEvent(silentFetch());
    } else if (event instanceof BasketEventCheckoutAfterStashing) {
      yield new BasketState();
      this.emitEvent(silentFetch());
    } else event satisfies never;
  }

  private async *acknowledge(event: BasketEventAcknowledgeMessage) {
    const { expiredCartItem, markUpdating, reloadBasket } = event;
    expiredCartItem.isUpdating = true;
    yield new BasketState();
    if (!markUpdating) {
      const isDone = await this.basketService.acknowledge(expiredCartItem, event, this);
      if (!isDone) expiredCartItem.isUpdating = false;
      else if (this.cart) {
        this.cart.expiredCartItems = this.cart.expiredCartItems?.filter(
          (item) => item?.id !== expiredCartItem.id,
        );
      }
      if (reloadBasket) {
        this.emitEvent(new BasketEventFetch({ showFetching: true, skipIfRecent: false }));
      }
    }
    yield new BasketState({ isLoaded: true });
  }

  private async increase(event: UpdateCartEventIncrease): Promise<void> {
    const { cartItem, path, productId, quantity } = event;
    this.emitEvent(new UpdateCartEventFetching(cartItem));
    const { basketService } = this;
    const outcome = await basketService.increaseQuantity(this, event, path, productId, {
      cartItem,
      quantity,
    });
    this.loadAfter(event, outcome);
  }

  private async decrease(event: UpdateCartEventDecrease): Promise<void> {
    const { cartItem, cartItemId, takesLineOut } = event;
    // A second tap on a row that is on its way out.
    if (this.loads.isBeingTakenOut(cartItemId)) return;
    if (takesLineOut) {
      this.loads.takeOut(cartItemId);
      this.showLines();
    }
    this.emitEvent(new UpdateCartEventFetching(cartItem));
    const outcome = await this.basketService.decreaseQuantity(event, this);
    if (takesLineOut) this.loads.endRemoval(cartItemId);
    this.loadAfter(event, outcome);
  }

  private undo({ cartItem }: UpdateCartEventUndo): void {
    // The offer stays in reach for a moment after the tap.
    if (this.undoneRemovals.has(cartItem)) return;
    this.undoneRemovals.add(cartItem);
    const path = 'basket/undo_cart_removal';
    this.emitEvent(new UpdateCartEventIncrease(cartItem, cartItem.quantity ?? 1, path));
  }

  /** Whatever came of a change, only the back end knows the basket now. */
  private loadAfter(
    event: UpdateCartEventDecrease | UpdateCartEventIncrease,
    { isUncertain, itemRejected, itemUpdated }: UpdateCartState,
  ): void {
    const { cartItem } = event;
    const isDecrease = event instanceof UpdateCartEventDecrease;
    const takesLineOut = isDecrease && event.takesLineOut;
    this.emitEvent(
      new BasketEventFetch({
        showFetching: false,
        skipIfRecent: false,
        // Several quick taps can take a line out together, so that none of them did it alone.
        undoCartItem: isDecrease && !itemRejected ? cartItem : undefined,
        updatedCartItem: cartItem,
        ...(takesLineOut && { removal: itemUpdated ? 'done' : 'failed' }),
        additionRefused: !isDecrease && itemRejected,
        withSummary: isUncertain,
      }),
    );
  }

  private async chooseUpsell(event: BasketEventUpsellFetchRules): Promise<void> {
    const shelf = await this.contentService.fetchUpsellShelf(event, this);
    if (shelf) {
      this.upsellAssortmentType = shelf.assortmentType;
      this.upsellTitle = shelf.title;
      this.upsellType = shelf.type;
    }
    HeapService.instance().track('basket_page_upsell', {
      properties: () => ({ assortment_type: this.upsellType }),
    });
  }
}
