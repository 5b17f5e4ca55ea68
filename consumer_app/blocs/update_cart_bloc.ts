import { BasketService } from '../services/basket_service';
import type { BasketOutcome } from '../services/basket_service';
import { followUp, inheritOrigin } from '../shared/event_origin';
import { autoDisposedProvider } from '../shared/provider_container';
import { BasketBloc } from './basket_bloc';
import { BlocEventStateBase } from './bloc_event_state_base';
import { BasketEventFetch } from './events/bloc_basket_event';
import { UpdateCartEventAdd, UpdateCartEventDecrease } from './events/bloc_update_cart_event';
import type { UpdateCartEvent } from './events/bloc_update_cart_event';
import { UpdateCartState } from './states/bloc_update_cart_state';

/**
 * Adds products to the basket or removes them, for one view such as a buy button. Each view has its own bloc, so that
 * it receives only its own states.
 */
export class UpdateCartBloc extends BlocEventStateBase<UpdateCartEvent, UpdateCartState> {
  protected async *eventHandler(event: UpdateCartEvent): AsyncGenerator<UpdateCartState> {
    if (event instanceof UpdateCartEventAdd) {
      yield new UpdateCartState({ isFetching: true });
      const { path, productId, redirectToCheckout } = event;
      const caller = { event, bloc: this };
      const added = BasketService.instance().increaseQuantity(productId, path, event, caller);
      yield this.handleOutcome(event, await added, redirectToCheckout);
    } else if (event instanceof UpdateCartEventDecrease) {
      yield new UpdateCartState({ isFetching: true });
      yield this.handleOutcome(
        event,
        await BasketService.instance().decreaseQuantity(event, { event, bloc: this }),
      );
    }
    // Ignore all other events, such as `UpdateCartEventIncrease`: `BasketBloc` handles them.
  }

  protected override failureState(): UpdateCartState {
    return new UpdateCartState();
  }

  /**
   * Returns the state to publish after a change. Views can pass this state to `followUp` as the cause of their reloads.
   * If the response was lost, also reloads the basket, since the change may have been applied.
   */
  private handleOutcome(
    event: UpdateCartEvent,
    { isRejected, outcome }: BasketOutcome,
    redirectToCheckout = false,
  ) {
    if (outcome === 'lost') {
      BasketBloc.instance().emitEvent(followUp(new BasketEventFetch({ isUncertain: true }), event));
    }
    const itemUpdated = outcome === 'done';
    const state = new UpdateCartState({
      itemUpdated,
      itemRejected: isRejected,
      redirectToCheckout: itemUpdated && redirectToCheckout,
    });
    return inheritOrigin(state, event);
  }
}

/** Each view needs its own bloc: create it with `container.refresh(updateCartBlocProvider)`. */
export const updateCartBlocProvider = autoDisposedProvider(() => new UpdateCartBloc());
