import type { CartItem } from '../../model/checkout/cart_item';
import { BasketService } from '../../services/basket_service';
import type { BasketOutcome } from '../../services/basket_service';
import { followUp } from '../../shared/event_origin';
import type { EventReceiver } from '../bloc_event_state_base';
import { BasketEventFetch } from '../events/bloc_basket_event';
import {
  UpdateCartEventDecrease,
  UpdateCartEventFetching,
  UpdateCartEventIncrease,
} from '../events/bloc_update_cart_event';
import type { UpdateCartEventUndo } from '../events/bloc_update_cart_event';
import type { BasketLoader } from './basket_loader';

/** Changes lines of the basket. Reloads the basket after each change, even if the change failed. */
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
    this.reloadAfter(event, result);
  }

  async decrease(event: UpdateCartEventDecrease): Promise<void> {
    const { cartItem, cartItemId, removesLine } = event;
    const { bloc, loader } = this;
    // Ignore a double tap on a row that is being removed.
    if (loader.isBeingRemoved(cartItemId)) return;
    if (removesLine) loader.beginRemoval(cartItemId);
    bloc.emitEvent(new UpdateCartEventFetching(cartItem));
    const result = await BasketService.instance().decreaseQuantity(event, { event, bloc });
    if (removesLine) loader.endRemoval(cartItemId);
    this.reloadAfter(event, result);
  }

  undo({ cartItem }: UpdateCartEventUndo): void {
    // Ignore a double tap: the undo button is still visible for a moment.
    if (this.undoneRemovals.has(cartItem)) return;
    this.undoneRemovals.add(cartItem);
    const path = 'basket/undo_cart_removal';
    this.bloc.emitEvent(new UpdateCartEventIncrease(cartItem, cartItem.quantity ?? 1, path));
  }

  /** Reloads the basket after a change, to show what the back end has stored. */
  private reloadAfter(
    event: UpdateCartEventDecrease | UpdateCartEventIncrease,
    { isRejected, outcome }: BasketOutcome,
  ): void {
    const { cartItem } = event;
    const isDecrease = event instanceof UpdateCartEventDecrease;
    const removesLine = isDecrease && event.removesLine;
    const reload = new BasketEventFetch({
      // Pass the line after every reduction of its quantity, as several quick taps can remove the line together. The
      // loader offers undo only if the line was removed.
      undoCartItem: isDecrease && !isRejected ? cartItem : undefined,
      updatedCartItem: cartItem,
      ...(removesLine && { removal: outcome === 'done' ? 'done' : 'failed' }),
      additionRefused: !isDecrease && isRejected,
      isUncertain: outcome === 'lost',
    });
    this.bloc.emitEvent(followUp(reload, event));
  }
}
