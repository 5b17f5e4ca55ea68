import type { BasketMessage } from '../model/basket/basket_message';
import { Cart } from '../model/checkout/cart';
import type { CartItem } from '../model/checkout/cart_item';
import { CartSummary } from '../model/checkout/cart_summary';
import { AuthService } from '../services/auth_service';
import { BasketContentService } from '../services/basket_content_service';
import { BasketService } from '../services/basket_service';
import { readReply } from '../services/http/read_reply';
import { HttpService } from '../services/http_service';
import { object } from '../shared/json_model';
import { BasketLoads } from './basket_loads';
import { BlocEventStateBase } from './bloc_event_state_base';
import { BasketEventFetch, BasketEventFetchSummary } from './events/bloc_basket_event';
import type { BasketEvent } from './events/bloc_basket_event';
import type { CartItemEvent } from './events/bloc_update_cart_event';
import { BasketState } from './states/bloc_basket_state';

const isRecent = (time: number | undefined) => time !== undefined && Date.now() - time < 5_000;

const isSame = (one: unknown, other: unknown) => JSON.stringify(one) === JSON.stringify(other);

/** Keeps the basket on the screen in step with the back end. */
export abstract class BasketLoader extends BlocEventStateBase<
  BasketEvent | CartItemEvent,
  BasketState
> {
  /** None while a visible load runs. */
  cart: Cart | undefined;
  electronicItems: CartItem[] | undefined;
  cartSummary: CartSummary | undefined;
  basketMessage: BasketMessage | undefined;
  /** The lines that are being changed, by their ids. */
  readonly updatingItems = new Map<number | undefined, CartItem>();

  protected readonly basketService = BasketService.instance();
  protected readonly contentService = BasketContentService.instance();
  protected readonly loads = new BasketLoads();
  /** The lines as they came, also those that are being taken out. */
  private loadedItems: Cart['cartItems'];
  private readonly offeredItems = new WeakSet<CartItem>();
  private lastFetchTime: number | undefined;
  private lastSummaryFetchTime: number | undefined;

  protected override failureState(): BasketState {
    return new BasketState({ hasNetworkFailure: !this.cart });
  }

  protected async *fetch(event: BasketEventFetch) {
    const { showFetching, skipIfRecent, updatedCartItem, withSummary } = event;
    if (skipIfRecent && isRecent(this.lastFetchTime)) {
      if (this.currentState) yield this.currentState;
      return;
    }
    this.lastFetchTime = Date.now();
    const load = this.loads.begin();
    if (showFetching) {
      this.cart = this.electronicItems = this.basketMessage = undefined;
      yield new BasketState({ isFetching: true });
    }

    const address = AuthService.instance().buildAuthenticatedUrl('cart/details');
    const reply = await HttpService.instance().get(address, event, this);
    const cart =
      reply && !this.loads.isOvertaken(load)
        ? readReply(reply, (json) => Cart.fromJson(object(json.responseData).cart), event, this)
        : undefined;
    const newMessage = cart && this.contentService.fetchMessage(cart, event, this);
    // A basket that is on the screen already need not wait for what is said about it.
    const message = this.basketMessage ?? (await newMessage);

    if (updatedCartItem) this.updatingItems.delete(updatedCartItem.id);
    if (event.removal === 'failed' && !cart) {
      this.loads.putBack(updatedCartItem?.id);
      this.showLines();
    }
    // Nothing is on the screen, or something old: the next visit or "Retry" has to load, however soon.
    if (!reply || (!cart && !this.cart)) this.lastFetchTime = undefined;
    if (!reply) {
      if (updatedCartItem) yield this.stateAfter(event, true);
      return;
    }
    if (withSummary) this.emitEvent(new BasketEventFetchSummary({ skipIfRecent: false }));
    if (this.loads.isOvertaken(load)) {
      yield this.stateAfter(event);
    } else if (!cart) {
      yield new BasketState({ hasNetworkFailure: true });
    } else {
      this.showCart(cart, load);
      this.basketMessage = message;
      yield this.stateAfter(event);
      const latestMessage = await newMessage;
      if (this.cart !== cart || isSame(latestMessage, message)) return;
      this.basketMessage = latestMessage;
      yield new BasketState();
    }
  }

  private showCart(cart: Cart, load: number): void {
    this.cart = cart;
    this.loadedItems = cart.cartItems;
    this.loads.showCart(load);
    this.showLines();
    this.basketService.trackContents(cart);
    if (!this.loads.showQuantity(load)) return;
    this.cartSummary ??= new CartSummary();
    this.cartSummary.totalQuantity = cart.totalQuantity;
  }

  protected showLines(): void {
    if (!this.cart) return;
    this.cart.cartItems = this.loadedItems?.filter((item) => !this.loads.isTakenOut(item?.id));
    this.electronicItems = this.cart.presentItems.filter((item) => item.electronic);
  }

  /** Tells what came of the change that made this load necessary, also when the load got no reply. */
  private stateAfter(event: BasketEventFetch, isLost = false): BasketState {
    const { additionRefused, removal, undoCartItem, updatedCartItem = undoCartItem } = event;
    const line = this.loadedItems?.find((item) => item?.id === updatedCartItem?.id);
    // A line that is still there, because there was more of it, cannot be offered back.
    const isGone = isLost ? removal === 'done' : !line;
    const isOffered = undoCartItem && isGone && !this.offeredItems.has(undoCartItem);
    if (isOffered) this.offeredItems.add(undoCartItem);
    return new BasketState({
      isLoaded: isLost,
      undoCartItem: isOffered ? undoCartItem : undefined,
      refusedItem: additionRefused ? (line ?? updatedCartItem) : undefined,
    });
  }

  protected async *fetchSummary(event: BasketEventFetchSummary) {
    if (event.skipIfRecent && isRecent(this.lastSummaryFetchTime)) {
      if (this.currentState) yield this.currentState;
      return;
    }
    // Something was added elsewhere, so the next visit to the basket has to load it.
    if (!event.skipIfRecent) this.lastFetchTime = undefined;
    this.lastSummaryFetchTime = Date.now();
    const load = this.loads.begin();
    yield new BasketState({ fetchingSummary: true });
    const address = AuthService.instance().buildAuthenticatedUrl('cart/summary');
    const reply = await HttpService.instance().get(address, event, this);
    const summary =
      reply &&
      readReply(reply, (json) => CartSummary.fromJson(object(json.responseData).cart), event, this);
    if (summary && this.loads.showQuantity(load)) this.cartSummary = summary;
    yield new BasketState({ summaryNetworkFailure: !summary });
  }
}
