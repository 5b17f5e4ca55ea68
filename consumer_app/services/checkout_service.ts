import type { Caller } from '../blocs/bloc_event_state_base';
import { Checkout } from '../model/checkout/checkout';
import { OrderPlacedResponse } from '../model/checkout/order_placed_response';
import { path } from '../shared/url';
import type { Query } from '../shared/url';
import { callBackEnd, callForResult } from './http/back_end_call';
import type { CheckOptions } from './http/request_options';
import type { Result } from './http/result';

/**
 * How long the back end may take to place an order, in milliseconds. If the response is lost earlier, the app polls for
 * the order until this time is over.
 */
export const orderTimeLimit = 90_000;

export class CheckoutService {
  private static readonly shared = new CheckoutService();

  static instance(): CheckoutService {
    return this.shared;
  }

  fetchCheckout(
    query: Query,
    caller: Caller,
    {
      allowReauthCancel,
      onRefused,
    }: Pick<CheckOptions, 'allowReauthCancel'> & { onRefused: () => void },
  ): Promise<Checkout | undefined> {
    return callBackEnd(caller, 'get', path`cart/checkoutdetails`, {
      query,
      allowReauthCancel,
      onFailure(failure) {
        if (failure.status === 'refused') onRefused();
        failure.report();
      },
      read: (data) => {
        const checkout = Checkout.fromJson(data);
        if (!checkout.cart) throw new Error('The checkout came without its basket');
        return checkout;
      },
    });
  }

  /**
   * Returns a failure instead of reporting it. If the response was lost, the caller has to check whether the order was
   * placed.
   */
  placeOrder(query: Query, caller: Caller): Promise<Result<OrderPlacedResponse>> {
    return callForResult(caller, 'post', path`secure/checkout/confirm-checkout`, {
      query,
      timeLimit: orderTimeLimit,
      allowReauthCancel: true,
      isChange: true,
      allowRetry: false,
      logRequestParams: false,
      read: (data) => OrderPlacedResponse.fromJson(data),
    });
  }
}
