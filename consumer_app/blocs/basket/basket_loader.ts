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
import { BasketLoads } from './basket_loads';

const recently = 5_000;

/** How long the basket waits for what is said about it. */
const patience = 2_000;

const nameOf = (message: ExpiredCartItem | undefined) => `message ${message?.id}`;

const isSame = (one: unknown, other: unknown) => JSON.stringify(one) === JSON.stringify(other);

/** The fields of the bloc that show the basket. The loader updates them. */
export interface ShownBasket extends EventReceiver {
  readonly currentState: BasketState | undefined;
  readonly updatingItems: Map<number | undefined, CartItem>;
  cart: Cart | undefined;
  hasFailed: boolean;
  electronicItems: CartItem[] | undefined;
  cartSummary: CartSummary | undefined;
  basketMessage: BasketMessage | undefined;
}

/** Keeps the basket on the screen in step with the back end. */
export class BasketLoader {
  private readonly loads = new BasketLoads();
  /** The lines as they came, also those that are being taken out. */
  private loadedItems: Cart['cartItems'];
  private readonly offeredItems = new WeakSet<CartItem>();
  private lastFetchTime: number | undefined;
  private lastSummaryFetchTime: number | undefined;
  private stopWaiting: (() => void) | undefined;
  private certainty: ReturnType<typeof setTimeout> | undefined;

  constructor(private readonly bloc: ShownBasket) {}

  dispose(): void {
    this.stopWaiting?.();
    clearTimeout(this.certainty);
  }

  async *fetch(event: BasketEventFetch) {
    const { bloc, loads } = this;
    const { isBought, showFetching, skipIfRecent, updatedCartItem, withSummary } = event;
    if (skipIfRecent && isWithinLast(recently, this.lastFetchTime)) {
      if (bloc.currentState) yield bloc.currentState;
      return;
    }
    if (event.isUncertain) this.loadOnceCertain();
    this.lastFetchTime = Date.now();
    const load = loads.begin();
    if (isBought) bloc.cart = bloc.electronicItems = bloc.basketMessage = undefined;
    if (showFetching) {
      bloc.hasFailed = false;
      yield new BasketState();
    }

    const caller = { event, bloc };
    const reply = await BasketService.instance().fetchCart(caller, event.isSilent ? silent : {});
    let cart = loads.isOvertaken(load) ? undefined : reply?.cart;
    const newMessage = cart && BasketContentService.instance().fetchMessage(cart, caller);
    // A basket that is on the screen already need not wait for what is said about it.
    const message = bloc.cart || !newMessage ? undefined : await resultWithin(patience, newMessage);
    // A newer basket may have come meanwhile.
    if (loads.isOvertaken(load)) cart = undefined;

    if (updatedCartItem) bloc.updatingItems.delete(updatedCartItem.id);
    if (event.removal === 'failed' && !cart) {
      loads.putBack(updatedCartItem?.id);
      this.showLines();
    }
    if (reply && withSummary) {
      bloc.emitEvent(new BasketEventFetchSummary({ skipIfRecent: false }));
    }
    if (!reply?.cart) {
      // Nothing is on the screen, or something old: the next visit or "Retry" has to load, however soon.
      this.lastFetchTime = undefined;
      bloc.hasFailed = !bloc.cart;
      if (bloc.cart) this.loadOnceConnected();
      // A shop that fails is asked once more.
      if (bloc.cart && !event.isSilent) this.loadOnceCertain();
      yield this.stateAfter(event, true);
    } else if (!cart) {
      yield this.stateAfter(event);
    } else {
      this.showCart(cart, load);
      // What was said before still holds when nothing new can be read: the checkout may be closed.
      bloc.basketMessage = message ?? bloc.basketMessage;
      yield this.stateAfter(event);
      const latestMessage = await newMessage;
      if (!latestMessage || bloc.cart !== cart || isSame(latestMessage, bloc.basketMessage)) return;
      bloc.basketMessage = latestMessage;
      yield new BasketState();
    }
  }

  async *fetchSummary(event: BasketEventFetchSummary) {
    const { bloc } = this;
    if (event.skipIfRecent && isWithinLast(recently, this.lastSummaryFetchTime)) {
      if (bloc.currentState) yield bloc.currentState;
      return;
    }
    // Something was added elsewhere, so the next visit to the basket has to load it.
    if (!event.skipIfRecent) this.lastFetchTime = undefined;
    this.lastSummaryFetchTime = Date.now();
    const load = this.loads.begin();
    yield new BasketState({ fetchingSummary: true });
    const summary = await BasketService.instance().fetchSummary({ event, bloc });
    if (summary && this.loads.showQuantity(load)) bloc.cartSummary = summary;
    yield new BasketState({ summaryNetworkFailure: !summary });
  }

  /** Whether the back end has yet to answer whether this line is gone. */
  isBeingTakenOut(lineId: number | undefined): boolean {
    return this.loads.isBeingTakenOut(lineId);
  }

  /** Hides the line at once, while the back end is asked. */
  takeOut(lineId: number | undefined): void {
    this.loads.takeOut(lineId);
    this.showLines();
  }

  endRemoval(lineId: number | undefined): void {
    this.loads.endRemoval(lineId);
  }

  /** The customer has dismissed it, or put something in the place of what it tells of. */
  dropMessage(message: ExpiredCartItem): void {
    this.loads.endRemoval(nameOf(message));
    this.showLines();
  }

  private showCart(cart: Cart, load: number): void {
    const { bloc, loads } = this;
    const busy = bloc.cart?.expiredCartItems?.filter((message) => message?.isUpdating);
    bloc.cart = cart;
    // One that is being replaced stays the same record, or it would take a second tap.
    cart.expiredCartItems = cart.expiredCartItems?.map(
      (message) => busy?.find((each) => each?.id === message?.id) ?? message,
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

  /** What stands on the screen is old, and the checkout would ask for another total. */
  private loadOnceConnected(): void {
    this.stopWaiting?.();
    this.stopWaiting = HttpService.instance().connection.onReturn(() => {
      this.stopWaiting?.();
      this.loadQuietly();
    });
  }

  private loadOnceCertain(): void {
    clearTimeout(this.certainty);
    this.certainty = setTimeout(this.loadQuietly, defaultProcessingTime);
  }

  private readonly loadQuietly = (): void => {
    this.bloc.emitEvent(new BasketEventFetch({ withSummary: true, isSilent: true }));
  };

  private showLines(): void {
    const { cart } = this.bloc;
    if (!cart) return;
    cart.cartItems = this.loadedItems?.filter((item) => !this.loads.isTakenOut(item?.id));
    cart.expiredCartItems = cart.expiredCartItems?.filter(
      (message) => !this.loads.isTakenOut(nameOf(message)),
    );
    this.bloc.electronicItems = cart.presentItems.filter((item) => item.electronic);
  }

  /** Tells what came of the change that made this load necessary, also when the load itself failed. */
  private stateAfter(event: BasketEventFetch, hasFailed = false): BasketState {
    const { additionRefused, removal, undoCartItem, updatedCartItem = undoCartItem } = event;
    const line = this.loadedItems?.find((item) => item?.id === updatedCartItem?.id);
    // A line that is still there, because there was more of it, cannot be offered back.
    const isGone = hasFailed ? removal === 'done' : !line;
    const isOffered = undoCartItem && isGone && !this.offeredItems.has(undoCartItem);
    if (isOffered) this.offeredItems.add(undoCartItem);
    return new BasketState({
      undoCartItem: isOffered ? undoCartItem : undefined,
      refusedItem: additionRefused ? (line ?? updatedCartItem) : undefined,
    });
  }
}
