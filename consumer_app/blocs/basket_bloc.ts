import type { BasketMessage } from '../model/basket/basket_message';
import type { Cart } from '../model/checkout/cart';
import type { CartItem } from '../model/checkout/cart_item';
import type { CartSummary } from '../model/checkout/cart_summary';
import type { AssortmentType } from '../model/product/assortment_type';
import { BasketContentService, noUpsellShelf } from '../services/basket_content_service';
import { BasketService } from '../services/basket_service';
import { HeapService } from '../services/heap_service';
import { followUp } from '../shared/event_origin';
import { singleton } from '../shared/singletons';
import { BasketChanges } from './basket/basket_changes';
import { BasketLoader } from './basket/basket_loader';
import type { ShownBasket } from './basket/basket_loader';
import { BlocEventStateBase } from './bloc_event_state_base';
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

/**
 * The customer's basket. Views read its data from the fields of this bloc. The states only say that a field has
 * changed, or what has happened.
 */
export class BasketBloc
  extends BlocEventStateBase<BasketEvent | CartItemEvent, BasketState>
  implements ShownBasket
{
  static readonly instance = singleton('customer', () => new BasketBloc());

  /** The basket on the screen. Stays there while it reloads, except after an order. */
  cart: Cart | undefined;
  /** True if there is no basket to show, because loading failed. */
  hasFailed = false;
  electronicItems: CartItem[] | undefined;
  cartSummary: CartSummary | undefined;
  basketMessage: BasketMessage | undefined;
  /** The lines that are being changed, by id. */
  readonly updatingItems = new Map<number | undefined, CartItem>();
  upsellAssortmentType: AssortmentType | undefined;
  upsellTitle: string | undefined;
  upsellType = noUpsellShelf.type;

  private readonly loader = new BasketLoader(this);
  private readonly changes = new BasketChanges(this, this.loader);

  override dispose(): void {
    super.dispose();
    this.loader.dispose();
  }

  protected async *eventHandler(event: BasketEvent | CartItemEvent): AsyncGenerator<BasketState> {
    if (event instanceof BasketEventFetch) yield* this.loader.fetch(event);
    else if (event instanceof BasketEventUpsellFetchRules) yield* this.chooseUpsell(event);
    else if (event instanceof BasketEventFetchSummary) yield* this.loader.fetchSummary(event);
    else if (event instanceof BasketEventAcknowledgeMessage) yield* this.acknowledge(event);
    else if (event instanceof UpdateCartEventIncrease) await this.changes.increase(event);
    else if (event instanceof UpdateCartEventFetching) {
      this.updatingItems.set(event.cartItem.id, event.cartItem);
      yield new BasketState();
    } else if (event instanceof UpdateCartEventDecrease) await this.changes.decrease(event);
    else if (event instanceof UpdateCartEventUndo) this.changes.undo(event);
    else if (event instanceof BasketEventStashPhysicalItems) {
      yield new BasketState({ isStashingItems: true });
      const caller = { event, bloc: this };
      const stashComplete = (await BasketService.instance().savePhysicalItems(caller)) === 'done';
      yield new BasketState({ stashComplete });
      if (!stashComplete) this.emitEvent(followUp(new BasketEventFetch(), event));
    } else if (event instanceof BasketEventCheckoutAfterStashing) {
      yield new BasketState();
      this.emitEvent(new BasketEventFetch());
    } else event satisfies never;
  }

  protected override failureState(): BasketState {
    this.hasFailed = !this.cart;
    return new BasketState();
  }

  private async *acknowledge(event: BasketEventAcknowledgeMessage) {
    const { expiredCartItem } = event;
    expiredCartItem.isUpdating = true;
    yield new BasketState();
    const caller = { event, bloc: this };
    const outcome = await BasketService.instance().acknowledge(expiredCartItem, caller);
    if (outcome === 'done') this.loader.hideMessage(expiredCartItem);
    else expiredCartItem.isUpdating = false;
    if (event.reloadBasket) this.emitEvent(followUp(new BasketEventFetch(), event));
    yield new BasketState();
  }

  private async *chooseUpsell(event: BasketEventUpsellFetchRules) {
    const shelf = await BasketContentService.instance().fetchUpsellShelf({ event, bloc: this });
    if (shelf) {
      this.upsellAssortmentType = shelf.assortmentType;
      this.upsellTitle = shelf.title;
      this.upsellType = shelf.type;
    }
    HeapService.instance().track('basket_page_upsell', {
      properties: () => ({ assortment_type: this.upsellType }),
    });
    // Publish the current state again, so that the basket's page renders the shelf that has just loaded.
    if (this.currentState) yield this.currentState;
  }
}
