import type { Caller } from '../blocs/bloc_event_state_base';
import { AllFreeBottleResponse } from '../model/free_bottle/all_free_bottle_response';
import type { FreeBottleResponse } from '../model/free_bottle/all_free_bottle_response';
import type { Cart } from '../model/checkout/cart';
import type { CartItem } from '../model/checkout/cart_item';
import type { HttpResponse } from '../shared/http_client';
import { object } from '../shared/json_model';
import { path } from '../shared/url';
import { freeBottleTexts as texts } from '../strings/uk/free_bottle_texts';
import { fill } from '../shared/fill';
import { BasketService } from './basket_service';
import { HeapService } from './heap_service';
import { requestUnparsed, silent } from './http/back_end_call';
import { changeAtBackEnd } from './http/changes';
import type { ChangeOutcome } from './http/changes';
import { envelopeCode } from './http/envelope_code';
import { parseResponse } from './http/parse_response';
import { responseJson } from './http/response_json';
import type { ReportOptions } from './http/result';

export interface Swap {
  readonly freeBottleId: number | undefined;
  readonly productId: number | undefined;
  readonly productName: string;
}

function offersIn(response: HttpResponse): AllFreeBottleResponse {
  // If the customer has no offers, the back end responds with 400 or an empty body.
  const code = envelopeCode(response) ?? response.status;
  if (code === 400 || response.body === '') return new AllFreeBottleResponse();
  return AllFreeBottleResponse.fromJson(object(responseJson(response)).responseData ?? {});
}

/** Samples: free bottles or cases that the shop offers to the customer. */
export class FreeBottleService {
  private static readonly shared = new FreeBottleService();

  static instance(): FreeBottleService {
    return this.shared;
  }

  /** Returns `undefined` if the offers fail to load. */
  async fetchFreeBottle(
    caller: Caller,
    options: ReportOptions = {},
  ): Promise<AllFreeBottleResponse | undefined> {
    const offersPath = path`customer/free-bottle-detail/all`;
    const response = await requestUnparsed(caller, 'get', offersPath, {
      ...options,
      allowedStatusCodes: [400],
    });
    // If the response can't be parsed, log that without an error dialog: the app loads the free samples automatically.
    const offers = response && parseResponse(response, caller, () => offersIn(response), silent);
    for (const { freeBottle } of offers?.filteredData ?? []) {
      if (!freeBottle) continue;
      HeapService.instance().track('fetch_free_bottle', {
        properties: () => ({
          free_bottle_id: String(freeBottle.id),
          free_bottle_status: freeBottle.status,
          free_bottle_product_url: freeBottle.chosenProduct?.urlString,
        }),
      });
    }
    return offers;
  }

  /** Adds the product to the basket, and removes the previous sample of this offer. */
  swap({ freeBottleId, productId, productName }: Swap, caller: Caller): Promise<ChangeOutcome> {
    return changeAtBackEnd(caller, 'post', path`free-bottle-detail/swap`, {
      body: { customerFreeBottleId: freeBottleId, productId, quantity: 1 },
      refusals: { 400: undefined, 800: fill(texts.soldOut, { productName }) + texts.dontWorry },
      async isApplied() {
        const response = await BasketService.instance().fetchCart(caller, silent);
        return response?.cart?.presentItems.some(
          (item) => item.freeBottleId === freeBottleId && item.productId === productId,
        );
      },
    });
  }

  /** Returns the basket's line with a sample from this offer, if there is one. */
  freeBottleCartItem(
    { freeBottle }: FreeBottleResponse,
    cart: Cart | undefined,
  ): CartItem | undefined {
    if (freeBottle?.id === undefined) return undefined;
    return cart?.presentItems.find((item) => item.freeBottleId === freeBottle.id);
  }

  /**
   * True if the sample that the customer has chosen has sold out. A sample that is in the basket counts as available.
   */
  chosenFreeBottleIsOutOfStock(offer: FreeBottleResponse, cart: Cart | undefined): boolean {
    const { chosenProduct, id } = offer.freeBottle ?? {};
    if (!chosenProduct || this.freeBottleCartItem(offer, cart)) return false;
    const isExpired = cart?.expiredCartItems?.some(
      (item) =>
        item?.customerFreeBottleId === id &&
        item?.productId === chosenProduct.id &&
        item?.nowInStock !== true,
    );
    return isExpired || chosenProduct.stockLevel === 0;
  }
}
