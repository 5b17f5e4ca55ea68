import type { BlocEvent, EventReceiver } from '../blocs/bloc_event_state_base';
import type { UpdateCartEventDecrease } from '../blocs/events/bloc_update_cart_event';
import type { EventProperties } from '../blocs/events/bloc_heap_event';
import { UpdateCartState } from '../blocs/states/bloc_update_cart_state';
import type { BasketMessage } from '../model/basket/basket_message';
import type { Cart } from '../model/checkout/cart';
import type { CartItem } from '../model/checkout/cart_item';
import type { ExpiredCartItem } from '../model/checkout/expired_cart_item';
import type { HttpReply } from '../shared/http_client';
import { int, object } from '../shared/json_model';
import type { Query } from '../shared/web_address';
import { fill } from '../strings_config';
import { AuthService } from './auth_service';
import { HeapService } from './heap_service';
import { readReply } from './http/read_reply';
import type { NetworkErrorOptions } from './http/reply_checks';
import { HttpService } from './http_service';
import { strings } from './string_service';

const productNotForSale = 256;
const accepted = 200;
const removalTimeLimit = 30_000;

interface IncreaseOptions {
  readonly buildEventProperties?: () => EventProperties;
  /** The line that holds the product already. */
  readonly cartItem?: CartItem;
  readonly quantity?: number;
  readonly redirectToCheckout?: boolean;
}

/** Changes the basket at the back end. Every failure ends in a state as well. */
export class BasketService {
  private static readonly shared = new BasketService();

  static instance(): BasketService {
    return this.shared;
  }

  async increaseQuantity(
    bloc: EventReceiver,
    event: BlocEvent,
    path: string,
    productId: number | undefined,
    options: IncreaseOptions = {},
  ): Promise<UpdateCartState> {
    if (productId === undefined || productId === productNotForSale) {
      return new UpdateCartState({ hasNetworkFailure: true });
    }
    const { buildEventProperties, cartItem, quantity = 1, redirectToCheckout } = options;
    const address = addressOf('cart/add', { productId, quantity });
    // Without an answer it may be in the basket already: nobody may offer to do it again.
    const reply = await HttpService.instance().post(address, event, bloc, { allowRetry: false });
    const outcome = outcomeOf(reply, event, bloc, redirectToCheckout);
    if (outcome.itemUpdated) {
      HeapService.instance().track('add_to_basket', {
        properties: () => ({
          product_id: String(productId),
          product: cartItem?.name ?? '',
          url_string: cartItem?.productUrl ?? '',
          quantity: String(quantity),
          quantity_already_in_basket: cartItem?.quantity?.toString() ?? '',
          price: cartItem?.formattedSalePrice ?? '',
          path,
          ...buildEventProperties?.(),
        }),
      });
    }
    return outcome;
  }

  async decreaseQuantity(
    event: UpdateCartEventDecrease,
    bloc: EventReceiver,
  ): Promise<UpdateCartState> {
    const { cartItem, cartItemId, quantity } = event;
    const address = addressOf('cart/remove', { cartItemId, quantity });
    const reply = await HttpService.instance().delete(address, event, bloc, {
      allowRetry: false,
      timeLimit: removalTimeLimit,
    });
    const outcome = outcomeOf(reply, event, bloc);
    if (outcome.itemUpdated) {
      HeapService.instance().track('remove_from_basket', {
        properties: () => ({
          product_id: cartItem.productId?.toString(),
          product: cartItem.name,
          product_url: cartItem.productUrl,
          quantity: String(quantity),
          price: cartItem.formattedSalePrice,
        }),
      });
    }
    return outcome;
  }

  /** Whether the back end will not mention this line again. */
  acknowledge(item: ExpiredCartItem, event: BlocEvent, bloc: EventReceiver): Promise<boolean> {
    const address = addressOf('customer/acknowledge-expired-item', { expiredCartItemId: item.id });
    return isDone(address, event, bloc);
  }

  /** Whether the lines that need delivery were put aside. */
  savePhysicalItems(event: BlocEvent, bloc: EventReceiver): Promise<boolean> {
    return isDone(addressOf('customer/cart/save-for-later.json'), event, bloc);
  }

  trackContents(cart: Cart): void {
    const { addDelivery, lessAccountBalance, lessVoucher, salesTax, totalToPay } = strings.basket;
    HeapService.instance().track('fetch_cart_contents', {
      properties: () => ({
        products: cart.presentItems.map((item) => item.productUrl).join(','),
        [addDelivery]: cart.formattedShippingPrice,
        [salesTax]: cart.formattedSalesTaxDue,
        [cart.formattedDiscountLabel]: cart.formattedSorvinDiscount,
        [lessAccountBalance]: cart.formattedUsedAccountBalance,
        [lessVoucher]: cart.formattedUsedVoucherBalance,
        [totalToPay]: cart.formattedTotalToPay,
        total_bottles: cart.totalNumberOfBottles?.toString(),
        missing_bottles: cart.missingBottles?.toString(),
      }),
    });
  }

  /** One sentence on whether the basket can be checked out. */
  getUserAction({ basketMessage, cart }: { basketMessage?: BasketMessage; cart?: Cart }): string {
    if (basketMessage?.message) return basketMessage.message;
    const { bottlesMissing, ready, readyWithBottles } = strings.basket;
    const { missingBottles = 0, totalNumberOfBottles = 0 } = cart ?? {};
    if (missingBottles > 0) {
      return fill(bottlesMissing, {
        totalNeeded: String(missingBottles),
        bottleSuffix: bottleSuffix(missingBottles),
      });
    }
    if (totalNumberOfBottles < 1) return ready;
    const totalBottles = `${totalNumberOfBottles} ${bottleSuffix(totalNumberOfBottles)}`;
    return fill(readyWithBottles, { totalBottles });
  }
}

const bottleSuffix = (count: number) =>
  count === 1 ? strings.basket.bottle : strings.basket.bottles;

function addressOf(path: string, numbers: Record<string, number | undefined> = {}): string {
  const query: Query = Object.fromEntries(
    Object.entries(numbers).map(([name, value]) => [name, value?.toString()]),
  );
  return AuthService.instance().buildAuthenticatedUrl(path, query);
}

function codeOf(
  reply: HttpReply,
  event: BlocEvent,
  bloc: EventReceiver,
  options?: NetworkErrorOptions,
): number | undefined {
  return readReply(reply, (json) => int(object(json.metaData).responseCode), event, bloc, options);
}

function outcomeOf(
  reply: HttpReply | undefined,
  event: BlocEvent,
  bloc: EventReceiver,
  redirectToCheckout?: boolean,
): UpdateCartState {
  const code = reply && codeOf(reply, event, bloc, { allowRetry: false });
  if (code === undefined)
    return new UpdateCartState({ hasNetworkFailure: true, isUncertain: true });
  return code === accepted
    ? new UpdateCartState({ itemUpdated: true, redirectToCheckout })
    : new UpdateCartState({ itemRejected: true });
}

async function isDone(address: string, event: BlocEvent, bloc: EventReceiver): Promise<boolean> {
  const reply = await HttpService.instance().post(address, event, bloc);
  return reply?.status === accepted && codeOf(reply, event, bloc) === accepted;
}
