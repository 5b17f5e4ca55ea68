import type { Caller } from '../blocs/bloc_event_state_base';
import { Checkout } from '../model/checkout/checkout';
import { OrderPlacedResponse } from '../model/checkout/order_placed_response';
import { path } from '../shared/url';
import type { Query } from '../shared/url';
import { callBackEnd, callForOutcome } from './http/back_end_call';
import type { CheckOptions, Failure } from './http/response_checks';

/** The back end said no. This tells the customer so, in its words. */
export interface Refusal {
  readonly tell: () => void;
}

/** How long the back end may take over an order, and how long one may turn up after the press. */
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
        if (failure === 'refused') onRefused();
        return true;
      },
      read: (data) => {
        const checkout = Checkout.fromJson(data);
        if (!checkout.cart) throw new Error('The checkout came without its basket');
        return checkout;
      },
    });
  }

  /**
   * Sends the order, once. The customer is told nothing yet: it can have been made whatever the answer is.
   * Nothing at all comes back when they have signed out meanwhile.
   */
  async placeOrder(
    query: Query,
    caller: Caller,
  ): Promise<OrderPlacedResponse | Refusal | Exclude<Failure, 'refused'> | undefined> {
    let tell = () => {};
    const answer = await callForOutcome(caller, 'post', path`secure/checkout/confirm-checkout`, {
      query,
      timeLimit: orderTimeLimit,
      allowReauthCancel: true,
      allowRetry: false,
      logRequestParams: false,
      onFailure: (_, tellLater = tell) => {
        tell = tellLater;
        return false;
      },
      read: (data) => OrderPlacedResponse.fromJson(data),
    });
    return answer === 'refused' ? { tell } : answer;
  }
}
