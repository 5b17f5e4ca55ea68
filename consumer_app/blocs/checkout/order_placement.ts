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
import { prepareOrder } from './order_preparation';
import { basketLines, completionOf } from './ordered_basket';

/** Callbacks that show the result of an order to the customer, even if they have left the checkout. */
export interface OrderListener {
  ordered(response: OrderPlacedResponse, cartItems: readonly CartItem[]): void;
  /**
   * `lost`: the request got lost, and no order was placed. `changed`: the order was not sent, because the checkout
   * differs from what the customer saw.
   */
  notOrdered(reason: 'lost' | 'changed'): void;
}

/**
 * Data about an order that this checkout has sent. `complete` adds to the response what only the checkout contains,
 * such as the name on the delivery address.
 */
interface SentOrder {
  readonly complete?: (response: OrderPlacedResponse) => OrderPlacedResponse;
  readonly basket?: Cart | undefined;
  /**
   * Set if the back end refused the order. The order can have succeeded all the same: after a lost response, the OS can
   * send the order a second time. Only this duplicate is then refused.
   */
  readonly refusal?: Failure;
}

/** Places an order. Never places it twice, even if the response is lost. */
export class OrderPlacement {
  /**
   * True while an order is being placed, or the result of an earlier one is being checked. The customer can't order
   * then. Stays true after a successful order.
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
    // Ignore a second tap on "Buy", and taps after the checkout has failed to load. `isFetching` is allowed: the
    // checkout may reload during the bank's card check.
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
        PendingOrderService.instance().giveUp(pending);
        this.isInFlight = false;
        // Don't reload the checkout: the session has expired. After the sign-in, this event is emitted again, and
        // reloads the checkout before ordering.
        yield new CheckoutState({ isLoaded: true });
        return;
      case 'signedOut':
    }
  }

  /**
   * Checks whether an order with an unknown result was placed, for example after a lost response. Also checks refused
   * orders: the OS may have sent a successful order twice, and only the duplicate was refused.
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
      if (PendingOrderService.instance().giveUp(pending)) refusal.report();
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
   * Called when no order was found. If the basket is unchanged, reports that nothing was ordered. Otherwise the result
   * stays unknown, as an order may have emptied the basket.
   */
  private async *reportNoOrder(pending: PendingOrder, event: CheckoutEventFetch) {
    const state = await this.loader.load(event);
    if (!state || state.hasNetworkFailure) {
      yield this.unknownOutcomeState({ canCheck: true });
      return;
    }
    const isFirst = PendingOrderService.instance().giveUp(pending);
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
