import type { Cart } from '../../model/checkout/cart';
import type { CartItem } from '../../model/checkout/cart_item';
import { OrderPlacedResponse } from '../../model/checkout/order_placed_response';
import { Order } from '../../model/orders/order';
import { CheckoutService } from '../../services/checkout_service';
import { PendingOrder, PendingOrderService } from '../../services/pending_order_service';
import { RecentOrdersService } from '../../services/recent_orders_service';
import { BasketBloc } from '../basket_bloc';
import { BasketEventFetch } from '../events/bloc_basket_event';
import { CheckoutEventFetch } from '../events/bloc_checkout_event';
import type { CheckoutEventPlaceOrder } from '../events/bloc_checkout_event';
import { FreeBottleEventFetch } from '../events/bloc_free_bottle_event';
import { HeapEventSetNewExisting } from '../events/bloc_heap_event';
import { FreeBottleBloc } from '../free_bottle_bloc';
import { HeapBloc } from '../heap_bloc';
import { CheckoutState } from '../states/bloc_checkout_state';
import type { CheckoutChoices } from './checkout_choices';
import type { CheckoutLoader } from './checkout_loader';
import { orderQuery } from './order_query';
import { searchOrder } from './order_search';
import { trackOrder } from './order_tracking';
import { prepareOrder } from './order_preparation';
import { basketText, completionOf } from './ordered_basket';

/** Tells the customer what became of an order, also when they have left the checkout by then. */
export interface OrderListener {
  ordered(response: OrderPlacedResponse, cartItems: readonly CartItem[]): void;
  /** An order was lost on its way, or not sent because it had changed since the customer saw it. */
  notOrdered(reason: 'lost' | 'changed'): void;
}

/** Places one order, whatever happens to its answer. */
export class OrderPlacing {
  /** From the press until it is certain that nothing was ordered. */
  isOnItsWay = false;
  /** An order that was not found in time. It can still turn up. */
  private givenUp: PendingOrder | undefined;

  constructor(
    private readonly bloc: CheckoutChoices,
    private readonly loader: CheckoutLoader,
    private readonly listener: OrderListener,
  ) {}

  async *place(event: CheckoutEventPlaceOrder) {
    const { bloc } = this;
    const { isFetching, isLoaded } = bloc.currentState ?? {};
    // Only once. The checkout may be loading again behind the bank's check.
    if (this.isOnItsWay || !(isLoaded || isFetching)) return;
    this.isOnItsWay = true;
    yield new CheckoutState({ isFetching: true, isPlacingOrder: true });

    const orders = PendingOrderService.instance();
    const open = await orders.find();
    if (open) {
      yield* this.search(open);
      return;
    }
    const { loader } = this;
    const { checkoutState, hasChanged, pending, turnedUp } = await prepareOrder(
      event,
      bloc,
      loader,
      this.givenUp,
    );
    const complete = completionOf(bloc);
    const basket = bloc.checkout?.cart;
    if (turnedUp) {
      yield* this.confirm(complete(new OrderPlacedResponse({ order: turnedUp })), basket);
      return;
    }
    if (!pending) {
      this.isOnItsWay = false;
      yield checkoutState ?? new CheckoutState(loader.progress);
      if (!hasChanged) return;
      this.listener.notOrdered('changed');
      this.reloadBasket();
      return;
    }

    const query = orderQuery(bloc, event.paymentReference);
    const answer = await CheckoutService.instance().placeOrder(query, { event, bloc });
    if (answer instanceof OrderPlacedResponse) {
      yield* this.finish(complete(answer), pending, basket);
    } else if (answer === 'lost') yield* this.search(pending, complete, basket);
    else if (answer) {
      PendingOrderService.instance().end(pending);
      this.isOnItsWay = false;
      // With the old token any request would end the session behind the question for the password.
      if (answer === 'sessionExpired') yield new CheckoutState({ isLoaded: true });
      else bloc.emitEvent(new CheckoutEventFetch());
    }
  }

  /** Finds out what became of an order that got no answer. */
  async *search(
    pending: PendingOrder,
    complete = (response: OrderPlacedResponse) => response,
    basket?: Cart,
  ) {
    this.isOnItsWay = true;
    yield new CheckoutState({ isFetching: true, isPlacingOrder: true, isCheckingOrder: true });
    const event = new CheckoutEventFetch();
    const found = await searchOrder(pending, { event, bloc: this.bloc });
    if (found instanceof Order) {
      yield* this.finish(complete(new OrderPlacedResponse({ order: found })), pending, basket);
    } else if (found === 'none') yield* this.giveUp(pending, event);
    else {
      this.isOnItsWay = false;
      if (found === 'settled') this.bloc.emitEvent(event);
      else yield new CheckoutState({ isOrderUnclear: true, hasNetworkFailure: true });
    }
  }

  private async *finish(response: OrderPlacedResponse, pending: PendingOrder, basket?: Cart) {
    // Another page of the checkout may have been told first.
    if (PendingOrderService.instance().end(pending)) yield* this.confirm(response, basket);
  }

  private async *confirm(response: OrderPlacedResponse, basket: Cart | undefined) {
    this.bloc.orderPlacedResponse = response;
    RecentOrdersService.placedOrders++;
    HeapBloc.instance().emitEvent(new HeapEventSetNewExisting());
    this.reloadBasket();
    // A sample that went with the order is offered no more.
    FreeBottleBloc.instance().emitEvent(
      new FreeBottleEventFetch({ skipIfRecent: false, isQuiet: true }),
    );
    yield new CheckoutState({ isLoaded: true });
    this.listener.ordered(response, basket?.presentItems ?? []);
    trackOrder(this.bloc, basket, response);
  }

  /** Other pages still show what was in it before. Whoever has paid hears of no failure. */
  private reloadBasket(): void {
    const load = { showFetching: true, skipIfRecent: false, isQuiet: true };
    BasketBloc.instance().emitEvent(new BasketEventFetch(load));
  }

  /** There is no order. Only a basket that is as it was proves that none was made. */
  private async *giveUp(pending: PendingOrder, event: CheckoutEventFetch) {
    const state = await this.loader.load(event);
    if (!state || state.hasNetworkFailure) {
      this.isOnItsWay = false;
      yield new CheckoutState({ isOrderUnclear: true, hasNetworkFailure: true });
      return;
    }
    PendingOrderService.instance().end(pending);
    if (basketText(this.bloc.checkout?.cart) !== pending.basket) {
      yield new CheckoutState({ isOrderUnclear: true });
      return;
    }
    this.givenUp = pending;
    this.isOnItsWay = false;
    yield state;
    this.listener.notOrdered('lost');
  }
}
