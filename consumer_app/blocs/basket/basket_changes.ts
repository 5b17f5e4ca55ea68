import type { CartItem } from '../../model/checkout/cart_item';
import { BasketService } from '../../services/basket_service';
import type { BasketOutcome } from '../../services/basket_service';
import { followUp } from '../../shared/customer_guard';
import type { EventReceiver } from '../bloc_event_state_base';
import { BasketEventFetch } from '../events/bloc_basket_event';
import {
  UpdateCartEventDecrease,
  UpdateCartEventFetching,
  UpdateCartEventIncrease,
} from '../events/bloc_update_cart_event';
import type { UpdateCartEventUndo } from '../events/bloc_update_cart_event';
import type { BasketLoader } from './basket_loader';

/** Changes the lines of the basket, and loads it again whatever came of that. */
export class BasketChanges {
  private readonly undoneRemovals = new WeakSet<CartItem>();

  constructor(
    private readonly bloc: EventReceiver,
    private readonly loader: BasketLoader,
  ) {}

  async increase(event: UpdateCartEventIncrease): Promise<void> {
    const { cartItem, path, productId, quantity } = event;
    this.bloc.emitEvent(new UpdateCartEventFetching(cartItem));
    const result = await BasketService.instance().increaseQuantity(
      productId,
      path,
      { cartItem, quantity },
      { event, bloc: this.bloc },
    );
    this.loadAfter(event, result);
  }

  async decrease(event: UpdateCartEventDecrease): Promise<void> {
    const { cartItem, cartItemId, takesLineOut } = event;
    const { bloc, loader } = this;
    // A second tap on a row that is on its way out.
    if (loader.isBeingTakenOut(cartItemId)) return;
    if (takesLineOut) loader.takeOut(cartItemId);
    bloc.emitEvent(new UpdateCartEventFetching(cartItem));
    const result = await BasketService.instance().decreaseQuantity(event, { event, bloc });
    if (takesLineOut) loader.endRemoval(cartItemId);
    this.loadAfter(event, result);
  }

  undo({ cartItem }: UpdateCartEventUndo): void {
    // The offer stays in reach for a moment after the tap.
    if (this.undoneRemovals.has(cartItem)) return;
    this.undoneRemovals.add(cartItem);
    const path = 'basket/undo_cart_removal';
    this.bloc.emitEvent(new UpdateCartEventIncrease(cartItem, cartItem.quantity ?? 1, path));
  }

  /** Only the back end knows the basket now. */
  private loadAfter(
    event: UpdateCartEventDecrease | UpdateCartEventIncrease,
    { isRejected, outcome }: BasketOutcome,
  ): void {
    const { cartItem } = event;
    const isDecrease = event instanceof UpdateCartEventDecrease;
    const takesLineOut = isDecrease && event.takesLineOut;
    const reload = new BasketEventFetch({
      // Several quick taps can take a line out together, so that none of them did it alone.
      undoCartItem: isDecrease && !isRejected ? cartItem : undefined,
      updatedCartItem: cartItem,
      ...(takesLineOut && { removal: outcome === 'done' ? 'done' : 'failed' }),
      additionRefused: !isDecrease && isRejected,
      isUncertain: outcome === 'lost',
    });
    this.bloc.emitEvent(followUp(reload, event));
  }
}
