import type { Caller } from '../blocs/bloc_event_state_base';
import type { UpdateCartEventDecrease } from '../blocs/events/bloc_update_cart_event';
import type { EventProperties } from '../blocs/events/bloc_heap_event';
import type { BasketMessage } from '../model/basket/basket_message';
import { Cart } from '../model/checkout/cart';
import type { CartItem } from '../model/checkout/cart_item';
import { CartSummary } from '../model/checkout/cart_summary';
import type { ExpiredCartItem } from '../model/checkout/expired_cart_item';
import type { HttpResponse } from '../shared/http_client';
import { object } from '../shared/json_model';
import { path } from '../shared/url';
import type { Path, Query } from '../shared/url';
import { fillCount } from '../shared/fill';
import { HeapService } from './heap_service';
import { callBackEnd, silent, requestUnparsed } from './http/back_end_call';
import { changeAtBackEnd } from './http/changes';
import type { ChangeOptions, ChangeOutcome } from './http/changes';
import { parseResponse } from './http/parse_response';
import type { ReportOptions } from './http/result';
import { strings } from './string_service';

const productNotForSale = 256;

export interface BasketOutcome {
  readonly outcome: ChangeOutcome;
  /**
   * True if the back end refused the change with a `responseCode` from 201 to 299. `BasketService` shows no error for
   * that, so the caller can show its own.
   */
  readonly isRejected: boolean;
}

interface IncreaseOptions extends Pick<ChangeOptions, 'isApplied'> {
  readonly buildEventProperties?: () => EventProperties;
  /** The basket's line with this product, if there is one. */
  readonly cartItem?: CartItem;
  readonly quantity?: number;
}

export class BasketService {
  private static readonly shared = new BasketService();
  private readonly netAdditions = new Map<number | undefined, number>();

  static instance(): BasketService {
    return this.shared;
  }

  /**
   * Returns the quantity of the product that was added to the basket since the launch, minus the quantity removed. Only
   * counts changes that the back end has confirmed to this app.
   */
  netAdditionsOf(productId: number | undefined): number {
    return this.netAdditions.get(productId) ?? 0;
  }

  /** Loads the basket, and returns the result of `hasAddition`. Returns `undefined` if the basket can't be loaded. */
  async isAdded(
    productId: number | undefined,
    baseline: number,
    caller: Caller,
  ): Promise<boolean | undefined> {
    const response = await this.fetchCart(caller, silent);
    return response?.cart && this.hasAddition(response.cart, productId, baseline);
  }

  /**
   * Returns true if the basket has an addition whose response was lost: it has more of the product than the other changes
   * in this app explain.
   *
   * `baseline` is the quantity before the addition, minus `netAdditionsOf` the product at that time. For example, the
   * basket had 5 bottles, and 2 of them were added since the launch: `baseline` is 3. If the customer has then added
   * another bottle on a wine's page, `netAdditionsOf` is 3, so 6 bottles are explained. A seventh is the addition.
   */
  hasAddition(cart: Cart | undefined, productId: number | undefined, baseline: number): boolean {
    const explainedQuantity = Math.max(0, baseline + this.netAdditionsOf(productId));
    return (cart?.quantityOf(productId) ?? 0) > explainedQuantity;
  }

  /** Returns `undefined` if the request fails, and `{ cart: undefined }` if the response can't be parsed. */
  async fetchCart(
    caller: Caller,
    options: ReportOptions = {},
  ): Promise<{ cart: Cart | undefined } | undefined> {
    const response = await requestUnparsed(caller, 'get', path`cart/details`, options);
    return response && { cart: parseResponse(response, caller, () => cartOf(response), options) };
  }

  fetchSummary(caller: Caller): Promise<CartSummary | undefined> {
    return callBackEnd(caller, 'get', path`cart/summary`, {
      read: (data) => CartSummary.fromJson(object(data).cart),
    });
  }

  /**
   * Adds a product to the basket. `eventPath` names the place in the app for analytics, such as
   * `basket/increase_quantity`.
   */
  async increaseQuantity(
    productId: number | undefined,
    eventPath: string,
    options: IncreaseOptions,
    caller: Caller,
  ): Promise<BasketOutcome> {
    if (productId === undefined || productId === productNotForSale) {
      return { outcome: 'refused', isRejected: false };
    }
    const { buildEventProperties, cartItem, isApplied, quantity = 1 } = options;
    const query = { productId, quantity };
    const result = await changeBasket(caller, 'post', path`cart/add`, query, isApplied);
    if (result.outcome === 'done') {
      this.netAdditions.set(productId, this.netAdditionsOf(productId) + quantity);
      HeapService.instance().track('add_to_basket', {
        properties: () => ({
          product_id: String(productId),
          product: cartItem?.name ?? '',
          url_string: cartItem?.productUrl ?? '',
          quantity: String(quantity),
          quantity_already_in_basket: cartItem?.quantity?.toString() ?? '',
          price: cartItem?.formattedSalePrice ?? '',
          path: eventPath,
          ...buildEventProperties?.(),
        }),
      });
    }
    return result;
  }

  async decreaseQuantity(
    { cartItem, cartItemId, quantity }: UpdateCartEventDecrease,
    caller: Caller,
  ): Promise<BasketOutcome> {
    const query = { cartItemId, quantity };
    const result = await changeBasket(caller, 'delete', path`cart/remove`, query);
    if (result.outcome === 'done') {
      const { productId } = cartItem;
      this.netAdditions.set(productId, this.netAdditionsOf(productId) - quantity);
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
    return result;
  }

  /**
   * Dismisses the notice that a product was removed from the basket, or is in stock again. The back end then stops
   * returning the notice.
   */
  acknowledge({ id }: ExpiredCartItem, caller: Caller): Promise<ChangeOutcome> {
    const query = { expiredCartItemId: id };
    return changeAtBackEnd(caller, 'post', path`customer/acknowledge-expired-item`, { query });
  }

  /** Moves all products that need delivery out of the basket, and saves them for later. Electronic products stay. */
  savePhysicalItems(caller: Caller): Promise<ChangeOutcome> {
    return changeAtBackEnd(caller, 'post', path`customer/cart/save-for-later.json`, {
      isApplied: async () =>
        (await this.fetchCart(caller, silent))?.cart?.presentItems.every((item) => item.electronic),
    });
  }

  trackContents(cart: Cart): void {
    HeapService.instance().track('fetch_cart_contents', {
      properties: () => ({
        products: cart.presentItems.map((item) => item.productUrl).join(','),
        // Don't rename these properties when the labels in the price table change: analytics need the fixed names.
        'Add delivery:': cart.formattedShippingPrice,
        'Sales tax:': cart.formattedSalesTaxDue,
        'Sorvin Discount:': cart.formattedSorvinDiscount,
        'Less account balance:': cart.formattedUsedAccountBalance,
        'Less your voucher:': cart.formattedUsedVoucherBalance,
        'Total to pay:': cart.formattedTotalToPay,
        total_bottles: cart.totalNumberOfBottles?.toString(),
        missing_bottles: cart.missingBottles?.toString(),
      }),
    });
  }

  /** Returns the editors' message about the basket, or a sentence that says whether the basket can be checked out. */
  getUserAction({ basketMessage, cart }: { basketMessage?: BasketMessage; cart?: Cart }): string {
    if (basketMessage?.message) return basketMessage.message;
    const { bottlesMissing, ready, readyWithBottles } = strings.basket;
    const { missingBottles = 0, totalNumberOfBottles = 0 } = cart ?? {};
    if (missingBottles > 0) return fillCount(bottlesMissing, missingBottles);
    if (totalNumberOfBottles < 1) return ready;
    return fillCount(readyWithBottles, totalNumberOfBottles);
  }
}

/** Throws if the response lacks the basket's lines. Otherwise, the basket would look empty. */
function cartOf({ body }: HttpResponse): Cart {
  const cart = Cart.fromJson(object(object(JSON.parse(body)).responseData).cart);
  if (!cart.cartItems) throw new Error('The basket came without its lines');
  return cart;
}

/** Offers no "Retry" after a lost response, since the change may have been applied. */
async function changeBasket(
  caller: Caller,
  method: 'post' | 'delete',
  requestPath: Path,
  query: Query,
  isApplied?: ChangeOptions['isApplied'],
): Promise<BasketOutcome> {
  let isRejected = false;
  const outcome = await changeAtBackEnd(caller, method, requestPath, {
    query,
    isApplied,
    allowRetry: false,
    requiresResponseCode: false,
    accepts(_, code) {
      if (code === undefined) throw new Error('The response has no envelope');
      // Accept the codes 201 to 299, too, so that no error dialog opens. The caller can show its own error if
      // `isRejected` is true.
      isRejected = code !== 200;
      return true;
    },
  });
  return { outcome: isRejected ? 'refused' : outcome, isRejected };
}
