import type { Cart } from '../../model/checkout/cart';
import type { CartItem } from '../../model/checkout/cart_item';
import { OrderPlacedResponse } from '../../model/checkout/order_placed_response';
import { Order } from '../../model/orders/order';
import { CheckoutService } from '../../services/checkout_service';
import type { Failure } from '../../services/http/result';
import { PendingOrderService } from '../../services/pending_order_service';
import type { PendingOrder } from '../../services/pending_order_service';
import { CheckoutEventFetch } from '../events/bloc_checkout_event';
import type { CheckoutEventPlaceOrder } from '../events/bloc_checkout_event';
import { CheckoutState } from '../states/bloc_checkout_state';
import type { CheckoutChoices } from './checkout_choices';
import type { CheckoutLoader } from './checkout_loader';
import { applyOrder, reloadBasket } from './order_effects';
import { orderQuery } from './order_query';
import { pollForOrder } from './order_polling';
import { trackOrder } from './order_tracking';
import { prepareOrder } from './prepare_order';
import { basketLines, completionOf } from './ordered_basket';

/** Callbacks that show the result of an order to the customer, even if they have left the checkout. */
export interface OrderListener {
  ordered(response: OrderPlacedResponse, cartItems: readonly CartItem[]): void;
  /**
   * `lost`: the response was lost, and no order was found. `changed`: the order was not sent, because the checkout
   * differs from what the customer saw.
   */
  notOrdered(reason: 'lost' | 'changed'): void;
}

/**
 * An order that this checkout has sent. `complete` adds what the back end's response lacks, such as the name on the
 * delivery address.
 */
interface SentOrder {
  readonly complete?: (response: OrderPlacedResponse) => OrderPlacedResponse;
  readonly basket?: Cart | undefined;
  /**
   * Set if the back end refused the order. It can have been placed all the same: if the OS has sent it twice, only the
   * duplicate is refused.
   */
  readonly refusal?: Failure;
}

/** Places an order. Never places it twice, even if the response is lost. */
export class OrderPlacement {
  /**
   * True while an order is being placed, or while the app checks whether it was placed. Taps on "Buy" are then ignored.
   * Becomes false only if the customer may try again.
   */
  isInFlight = false;

  constructor(
    private readonly bloc: CheckoutChoices,
    private readonly loader: CheckoutLoader,
    private readonly listener: OrderListener,
  ) {}

  async *place(event: CheckoutEventPlaceOrder) {
    const { bloc, loader } = this;
    const { isFetching, isLoaded } = bloc.currentState ?? {};
    // Ignore a second tap on "Buy", and a tap after the checkout has failed to load. Accept an order during a reload,
    // which can happen while the bank checks the card.
    if (this.isInFlight || !(isLoaded || isFetching)) return;
    this.isInFlight = true;
    yield new CheckoutState({ isFetching: true, isPlacingOrder: true });

    const previousOrder = await PendingOrderService.instance().find();
    if (previousOrder && !previousOrder.isGivenUp) {
      yield* this.checkPlaced(previousOrder);
      return;
    }
    const prepared = await prepareOrder(event, bloc, loader, previousOrder);
    const { checkoutState, hasChanged, pending, delayedOrder } = prepared;
    if (previousOrder && delayedOrder) {
      yield* this.finish(new OrderPlacedResponse({ order: delayedOrder }), previousOrder);
      return;
    }
    if (!pending) {
      this.isInFlight = false;
      yield checkoutState ?? new CheckoutState(loader.progress);
      if (!hasChanged) return;
      this.listener.notOrdered('changed');
      reloadBasket();
      return;
    }

    const query = orderQuery(bloc, event.paymentReference);
    const complete = completionOf(bloc);
    const basket = bloc.checkout?.cart;
    const result = await CheckoutService.instance().placeOrder(query, { event, bloc });
    switch (result.status) {
      case 'ok':
        yield* this.finish(complete(result.value), pending, basket);
        return;
      case 'lost':
        yield* this.checkPlaced(pending, { complete, basket });
        return;
      case 'refused':
        yield* this.checkPlaced(pending, { complete, basket, refusal: result });
        return;
      case 'sessionExpired':
        PendingOrderService.instance().markUnconfirmed(pending);
        this.isInFlight = false;
        // Don't reload the checkout now: the session has expired. After the sign-in, the app emits this event again,
        // which first reloads the checkout.
        yield new CheckoutState({ isLoaded: true });
        return;
      case 'sessionEnded':
    }
  }

  /**
   * Checks at the back end whether an order was placed, for example after a lost response. Also called after a refusal:
   * if the OS has sent the request twice, the first one may have succeeded, and only the duplicate was refused.
   */
  async *checkPlaced(pending: PendingOrder, { basket, complete, refusal }: SentOrder = {}) {
    this.isInFlight = true;
    const isCheckingOrder = !refusal;
    yield new CheckoutState({ isFetching: true, isPlacingOrder: true, isCheckingOrder });
    const event = new CheckoutEventFetch();
    const caller = { event, bloc: this.bloc };
    const result = await pollForOrder(pending, caller, refusal && 0);
    if (result instanceof Order) {
      const response = new OrderPlacedResponse({ order: result });
      yield* this.finish(complete?.(response) ?? response, pending, basket);
    } else if (result === 'none' && refusal) {
      if (PendingOrderService.instance().markUnconfirmed(pending)) refusal.report();
      this.reload();
    } else if (result === 'none') yield* this.reportNoOrder(pending, event);
    else if (result === 'settled') this.reload();
    else yield this.unknownOutcomeState({ canCheck: true });
  }

  private async *finish(response: OrderPlacedResponse, pending: PendingOrder, basket?: Cart) {
    if (!PendingOrderService.instance().confirm(pending)) {
      // Another open checkout has already shown the result of this order. Don't show it twice: only reload this
      // checkout.
      this.reload();
      return;
    }
    this.bloc.orderPlacedResponse = response;
    applyOrder();
    yield new CheckoutState({ isLoaded: true });
    this.listener.ordered(response, basket?.presentItems ?? []);
    trackOrder(this.bloc, basket, response);
  }

  /**
   * Called when no order was found. If the basket is unchanged, reports that nothing was ordered. If the basket has
   * changed, an order may have emptied it, so the result stays unknown.
   */
  private async *reportNoOrder(pending: PendingOrder, event: CheckoutEventFetch) {
    const state = await this.loader.load(event);
    if (!state || state.hasNetworkFailure) {
      yield this.unknownOutcomeState({ canCheck: true });
      return;
    }
    const isFirst = PendingOrderService.instance().markUnconfirmed(pending);
    if (String(basketLines(this.bloc.checkout?.cart)) !== String(pending.basket)) {
      yield this.unknownOutcomeState({ canCheck: false });
      return;
    }
    this.isInFlight = false;
    yield state;
    if (isFirst) this.listener.notOrdered('lost');
  }

  private unknownOutcomeState({ canCheck }: { canCheck: boolean }): CheckoutState {
    if (canCheck) this.isInFlight = false;
    reloadBasket();
    return new CheckoutState({ isOrderOutcomeUnknown: true, hasNetworkFailure: canCheck });
  }

  private reload(): void {
    this.isInFlight = false;
    this.bloc.emitEvent(new CheckoutEventFetch());
  }
}
