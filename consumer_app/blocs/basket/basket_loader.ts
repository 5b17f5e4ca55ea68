import type { BasketMessage } from '../../model/basket/basket_message';
import type { Cart } from '../../model/checkout/cart';
import type { CartItem } from '../../model/checkout/cart_item';
import type { ExpiredCartItem } from '../../model/checkout/expired_cart_item';
import { CartSummary } from '../../model/checkout/cart_summary';
import { BasketContentService } from '../../services/basket_content_service';
import { BasketService } from '../../services/basket_service';
import { silent } from '../../services/http/back_end_call';
import { defaultProcessingTime } from '../../services/http/changes';
import { HttpService } from '../../services/http_service';
import { resultWithin } from '../../shared/http_client';
import { isWithinLast } from '../../shared/is_within_last';
import type { EventReceiver } from '../bloc_event_state_base';
import { BasketEventFetch, BasketEventFetchSummary } from '../events/bloc_basket_event';
import { BasketState } from '../states/bloc_basket_state';
import { BasketLoadTracker } from './basket_load_tracker';

const minReloadInterval = 5_000;

/** How long the first basket waits for the messages above it, in milliseconds. It then appears without them. */
const messageTimeLimit = 2_000;

const messageKey = (message: ExpiredCartItem | undefined) => `message ${message?.id}`;

const isSame = (one: unknown, other: unknown) => JSON.stringify(one) === JSON.stringify(other);

/** The part of `BasketBloc` that this loader reads and updates. */
export interface ShownBasket extends EventReceiver {
  readonly currentState: BasketState | undefined;
  readonly updatingItems: Map<number | undefined, CartItem>;
  cart: Cart | undefined;
  hasFailed: boolean;
  electronicItems: CartItem[] | undefined;
  cartSummary: CartSummary | undefined;
  basketMessage: BasketMessage | undefined;
}

/** Loads the basket and its summary, and keeps the screen up to date while loads and changes overlap. */
export class BasketLoader {
  private readonly loads = new BasketLoadTracker();
  /** The lines as last loaded, including those that are being removed. */
  private loadedItems: Cart['cartItems'];
  private readonly itemsWithUndo = new WeakSet<CartItem>();
  private lastFetchTime: number | undefined;
  private lastSummaryFetchTime: number | undefined;
  private stopWaitingForReconnect: (() => void) | undefined;
  private delayedReload: ReturnType<typeof setTimeout> | undefined;

  constructor(private readonly bloc: ShownBasket) {}

  dispose(): void {
    this.stopWaitingForReconnect?.();
    clearTimeout(this.delayedReload);
  }

  async *fetch(event: BasketEventFetch) {
    const { bloc, loads } = this;
    const { isAfterOrder, showFetching, skipIfRecent, updatedCartItem, withSummary } = event;
    if (skipIfRecent && isWithinLast(minReloadInterval, this.lastFetchTime)) {
      if (bloc.currentState) yield bloc.currentState;
      return;
    }
    if (event.isUncertain) this.reloadAfterProcessingTime();
    this.lastFetchTime = Date.now();
    const load = loads.begin();
    if (isAfterOrder) bloc.cart = bloc.electronicItems = bloc.basketMessage = undefined;
    if (showFetching) {
      bloc.hasFailed = false;
      yield new BasketState();
    }

    const caller = { event, bloc };
    const response = await BasketService.instance().fetchCart(caller, event.isSilent ? silent : {});
    let cart = loads.isStale(load) ? undefined : response?.cart;
    const loadingMessage = cart && BasketContentService.instance().fetchMessage(cart, caller);
    // Wait for the messages only if no basket is on the screen yet. A reloaded basket appears at once.
    const message =
      bloc.cart || !loadingMessage
        ? undefined
        : await resultWithin(messageTimeLimit, loadingMessage);
    // Drop this basket if a newer one has loaded during the wait for the messages.
    if (loads.isStale(load)) cart = undefined;

    if (updatedCartItem) bloc.updatingItems.delete(updatedCartItem.id);
    if (event.removal === 'failed' && !cart) {
      loads.restore(updatedCartItem?.id);
      this.showLines();
    }
    if (response && withSummary) {
      bloc.emitEvent(new BasketEventFetchSummary({ skipIfRecent: false }));
    }
    if (!response?.cart) {
      // Loading has failed. So the next visit to the basket must reload it, even within five seconds of this load.
      this.lastFetchTime = undefined;
      bloc.hasFailed = !bloc.cart;
      if (bloc.cart) this.reloadAfterReconnect();
      // Also retry once after 10 s: if the back end has failed, but not the connection, no reconnect follows.
      if (bloc.cart && !event.isSilent) this.reloadAfterProcessingTime();
      yield this.stateAfter(event, true);
    } else if (!cart) {
      yield this.stateAfter(event);
    } else {
      this.showCart(cart, load);
      // Keep the previous messages, which may say that the checkout is closed, until the new ones have loaded.
      bloc.basketMessage = message ?? bloc.basketMessage;
      yield this.stateAfter(event);
      const latestMessage = await loadingMessage;
      if (!latestMessage || bloc.cart !== cart || isSame(latestMessage, bloc.basketMessage)) return;
      bloc.basketMessage = latestMessage;
      yield new BasketState();
    }
  }

  async *fetchSummary(event: BasketEventFetchSummary) {
    const { bloc } = this;
    if (event.skipIfRecent && isWithinLast(minReloadInterval, this.lastSummaryFetchTime)) {
      if (bloc.currentState) yield bloc.currentState;
      return;
    }
    // Without `skipIfRecent`, the event can follow a change on another page, such as an added wine. The next visit to
    // the basket must then reload it, even within five seconds of the last load.
    if (!event.skipIfRecent) this.lastFetchTime = undefined;
    this.lastSummaryFetchTime = Date.now();
    const load = this.loads.begin();
    yield new BasketState({ fetchingSummary: true });
    const summary = await BasketService.instance().fetchSummary({ event, bloc });
    if (summary && this.loads.showQuantity(load)) bloc.cartSummary = summary;
    yield new BasketState({ summaryNetworkFailure: !summary });
  }

  isBeingRemoved(lineId: number | undefined): boolean {
    return this.loads.isBeingRemoved(lineId);
  }

  /** Hides the line at once, before the back end has confirmed the removal. */
  beginRemoval(lineId: number | undefined): void {
    this.loads.beginRemoval(lineId);
    this.showLines();
  }

  endRemoval(lineId: number | undefined): void {
    this.loads.endRemoval(lineId);
  }

  /**
   * Hides a message about a sold-out line. Call this when the customer has dismissed the message, or has added the
   * product or its replacement to the basket.
   */
  hideMessage(message: ExpiredCartItem): void {
    this.loads.endRemoval(messageKey(message));
    this.showLines();
  }

  private showCart(cart: Cart, load: number): void {
    const { bloc, loads } = this;
    const updatingMessages = bloc.cart?.expiredCartItems?.filter((message) => message?.isUpdating);
    bloc.cart = cart;
    // Keep messages that are being dismissed, instead of their newly loaded copies: a copy would accept a second tap.
    cart.expiredCartItems = cart.expiredCartItems?.map(
      (message) => updatingMessages?.find((each) => each?.id === message?.id) ?? message,
    );
    bloc.hasFailed = false;
    this.loadedItems = cart.cartItems;
    loads.showCart(load);
    this.showLines();
    BasketService.instance().trackContents(cart);
    if (!loads.showQuantity(load)) return;
    bloc.cartSummary ??= new CartSummary();
    bloc.cartSummary.totalQuantity = cart.totalQuantity;
  }

  /**
   * Reloads the basket once the connection is back. Until then, the basket on the screen may be outdated, and the
   * checkout could show another total.
   */
  private reloadAfterReconnect(): void {
    this.stopWaitingForReconnect?.();
    this.stopWaitingForReconnect = HttpService.instance().connection.onReconnect(() => {
      this.stopWaitingForReconnect?.();
      this.reloadSilently();
    });
  }

  /**
   * Reloads the basket after 10 s. By then, the back end has either applied a change whose response was lost, or never
   * will.
   */
  private reloadAfterProcessingTime(): void {
    clearTimeout(this.delayedReload);
    this.delayedReload = setTimeout(this.reloadSilently, defaultProcessingTime);
  }

  private readonly reloadSilently = (): void => {
    this.bloc.emitEvent(new BasketEventFetch({ withSummary: true, isSilent: true }));
  };

  private showLines(): void {
    const { cart } = this.bloc;
    if (!cart) return;
    cart.cartItems = this.loadedItems?.filter((item) => !this.loads.isLineRemoved(item?.id));
    cart.expiredCartItems = cart.expiredCartItems?.filter(
      (message) => !this.loads.isLineRemoved(messageKey(message)),
    );
    this.bloc.electronicItems = cart.presentItems.filter((item) => item.electronic);
  }

  /**
   * Returns the state to publish after a load. The state offers undo if the customer has removed a line. If the back
   * end has refused to add bottles, `refusedItem` is their line.
   */
  private stateAfter(event: BasketEventFetch, hasFailed = false): BasketState {
    const { additionRefused, removal, undoCartItem, updatedCartItem = undoCartItem } = event;
    const line = this.loadedItems?.find((item) => item?.id === updatedCartItem?.id);
    // Offer undo only if the whole line was removed, not if only its quantity was reduced.
    const isRemoved = hasFailed ? removal === 'done' : !line;
    const offersUndo = undoCartItem && isRemoved && !this.itemsWithUndo.has(undoCartItem);
    if (offersUndo) this.itemsWithUndo.add(undoCartItem);
    return new BasketState({
      undoCartItem: offersUndo ? undoCartItem : undefined,
      refusedItem: additionRefused ? (line ?? updatedCartItem) : undefined,
    });
  }
}
