import type { Caller } from '../blocs/bloc_event_state_base';
import type { Swap } from '../blocs/events/bloc_subscription_change_event';
import type { CreditCard } from '../model/cards/credit_card';
import type { Address } from '../model/checkout/address';
import type { CustomerSubscription } from '../model/subscription/customer_subscription';
import { SubscriptionEditResponse } from '../model/subscription/subscription_edit_response';
import type { SubscriptionUpdateRequest } from '../model/subscription/subscription_update_request';
import { path } from '../shared/url';
import type { Path } from '../shared/url';
import { changeAtBackEnd } from './http/changes';
import type { ChangeOptions, ChangeOutcome } from './http/changes';

export interface SubscriptionChangeOptions extends ChangeOptions {
  /** Called with the subscription that the back end returns after the change. */
  readonly onChanged?: (subscription: CustomerSubscription) => void;
}

type OutcomePromise = Promise<ChangeOutcome>;

export interface NextCaseDetails {
  readonly billingAddressId?: number | undefined;
  readonly shippingAddressId?: number | undefined;
  readonly creditCardId?: number | undefined;
}

/**
 * With the response codes 400 and 500, the back end refuses a change for good, so the error has no "Retry". The value
 * `undefined` shows the back end's own error text.
 */
const refusals = { 400: undefined, 500: undefined };

/** Changes and cancels customers' subscriptions. */
export class SubscriptionChangeService {
  private static readonly shared = new SubscriptionChangeService();

  static instance(): SubscriptionChangeService {
    return this.shared;
  }

  /** Changes the settings of the subscription, for all cases that the shop has not assembled yet. */
  updateCustomerSubscription(
    request: SubscriptionUpdateRequest,
    caller: Caller,
    options?: SubscriptionChangeOptions,
  ): OutcomePromise {
    return this.change(path`account/update-customer-subscription`, request, caller, options);
  }

  updateNextCaseDetails(
    customerSubscriptionId: number,
    body: NextCaseDetails,
    caller: Caller,
    options?: ChangeOptions,
  ): OutcomePromise {
    const requestPath = path`account/subscriptions/${customerSubscriptionId}/details`;
    return changeAtBackEnd(caller, 'put', requestPath, {
      refusals,
      requiresResponseCode: false,
      ...options,
      body,
    });
  }

  skipSubscription(
    request: SubscriptionUpdateRequest,
    caller: Caller,
    options?: SubscriptionChangeOptions,
  ): OutcomePromise {
    const withoutRetry = { ...options, allowRetry: false };
    return this.change(path`account/skip-customer-subscription`, request, caller, withoutRetry);
  }

  unskipSubscription(
    request: SubscriptionUpdateRequest,
    caller: Caller,
    options?: SubscriptionChangeOptions,
  ): OutcomePromise {
    const requestPath = path`account/unskip-customer-subscription.json`;
    return this.change(requestPath, request, caller, { ...options, allowRetry: false });
  }

  postponeSubscription(
    customerSubscriptionId: number,
    postponeDate: number,
    caller: Caller,
    options?: SubscriptionChangeOptions,
  ): OutcomePromise {
    const body = { deliveryDateStart: null, postponeDate };
    const requestPath = path`account/subscriptions/${customerSubscriptionId}/postpone`;
    return this.change(requestPath, body, caller, { ...options, allowRetry: false });
  }

  /** Cancels a subscription. Returns `refused` if the subscription in the response is still active. */
  cancelSubscription(
    request: SubscriptionUpdateRequest,
    caller: Caller,
    options?: SubscriptionChangeOptions,
  ): OutcomePromise {
    const requestPath = path`account/cancel-customer-subscription`;
    const withoutRetry = { ...options, allowRetry: false };
    return this.change(
      requestPath,
      request,
      caller,
      withoutRetry,
      ({ isCancelled }) => isCancelled,
    );
  }

  /** Replaces a bottle in the next case with another one. */
  swapBottle(
    { customerSubscription, free = false, newProduct, replacedProduct }: Swap,
    caller: Caller,
    options?: ChangeOptions,
  ): OutcomePromise {
    const { id } = customerSubscription;
    return changeAtBackEnd(caller, 'post', path`account/subscriptions/${id ?? ''}/products/swap`, {
      refusals,
      ...options,
      query: { ...(id !== undefined && { id }) },
      body: {
        newProductId: newProduct.id,
        originalProductId: replacedProduct.id,
        free: String(free),
      },
      allowRetry: false,
    });
  }

  /** Sets the card that pays for the given subscriptions. */
  updateSubscriptionCard(
    customerSubscriptionsIds: readonly number[],
    { id: creditCardId }: CreditCard,
    caller: Caller,
    options?: ChangeOptions,
  ): OutcomePromise {
    return changeAtBackEnd(caller, 'put', path`account/subscriptions/cards.json`, {
      refusals,
      requiresResponseCode: false,
      ...options,
      body: { creditCardId, customerSubscriptionsIds },
    });
  }

  /** Replaces the address `from` with the address `to` in the given subscriptions. */
  updateSubscriptionAddress(
    customerSubscriptionsIds: readonly number[],
    { from, to }: { from: Address; to: Address },
    caller: Caller,
    options?: ChangeOptions,
  ): OutcomePromise {
    return changeAtBackEnd(caller, 'put', path`account/subscriptions/addresses.json`, {
      refusals,
      requiresResponseCode: false,
      ...options,
      body: { newAddressId: to.id, customerSubscriptionsIds, oldAddressId: from.id },
    });
  }

  private change(
    requestPath: Path,
    body: object,
    caller: Caller,
    { onChanged, ...options }: SubscriptionChangeOptions = {},
    isAccepted: (subscription: CustomerSubscription) => boolean = () => true,
  ): OutcomePromise {
    return changeAtBackEnd(caller, 'post', requestPath, {
      refusals,
      ...options,
      body,
      accepts(data) {
        const { customerSubscription } = SubscriptionEditResponse.fromJson(data);
        if (!customerSubscription) throw new Error('The answer names no subscription');
        const isSuccess = isAccepted(customerSubscription);
        if (isSuccess) onChanged?.(customerSubscription);
        return isSuccess;
      },
    });
  }
}
