import type { Caller } from '../blocs/bloc_event_state_base';
import type { Product } from '../model/product/product';
import type { CustomerSubscription } from '../model/subscription/customer_subscription';
import { GetSubscriptionResponse } from '../model/subscription/get_subscription_response';
import { Subscription } from '../model/subscription/subscription';
import { SubscriptionProduct } from '../model/subscription/subscription_product';
import { SubscriptionSwapOptions } from '../model/subscription/subscription_swap_options';
import { SubscriptionWinesResponse } from '../model/subscription/subscription_wines_response';
import { SubscriptionsResponse } from '../model/subscription/subscriptions_response';
import { WinePlanModel } from '../model/wine_plan/wine_plan_model';
import type { HttpResponse } from '../shared/http_client';
import { list, object, record } from '../shared/json_model';
import { path } from '../shared/url';
import { AuthService } from './auth_service';
import { callBackEnd, callForResult, silent } from './http/back_end_call';
import { responseJson } from './http/response_json';
import { valueOf } from './http/result';
import type { ReportOptions, Result } from './http/result';
import { HttpService } from './http_service';
import type { GetOptions } from './http/request_options';
import { NotificationService } from './notification_service';

const readOffers = list(record(() => SubscriptionProduct));

/** For what is loaded beside something else, whose failure nobody need hear of. */
export type RequestOptions = ReportOptions &
  Pick<GetOptions, 'allowReauthCancel' | 'noRetryOnTimeout' | 'timeLimit'>;

const pauseAfterError = 1_000;

function readListIn(reply: HttpResponse): SubscriptionsResponse | undefined {
  try {
    const response = SubscriptionsResponse.fromJson(object(responseJson(reply)).responseData);
    return response.customerSubscriptionList && response;
  } catch {
    return undefined;
  }
}

/** What customers have subscribed to, and what they could. */
export class SubscriptionService {
  private static readonly shared = new SubscriptionService();

  static instance(): SubscriptionService {
    return this.shared;
  }

  async fetchCustomerSubscriptions(
    caller: Caller,
    options: RequestOptions = {},
  ): Promise<SubscriptionsResponse | undefined> {
    return valueOf(await this.findCustomerSubscriptions(caller, options), options);
  }

  /**
   * For callers that need to know why the request has failed, and report the failure. Some back ends answer 500 to customers who have no
   * subscriptions, but so does any that has just failed: only the second one counts, as a response without a list.
   */
  async findCustomerSubscriptions(
    caller: Caller,
    options: RequestOptions = {},
  ): Promise<Result<SubscriptionsResponse>> {
    let isInDoubt = false;
    const ask = () =>
      callForResult(caller, 'get', path`account/subscriptions`, {
        ...options,
        codes: {
          500(reply) {
            const response = readListIn(reply);
            isInDoubt = !response;
            return response ?? new SubscriptionsResponse();
          },
        },
        read: (data) => SubscriptionsResponse.fromJson(data),
      });
    const answer = await ask();
    if (!isInDoubt) return answer;
    await new Promise((resolve) => setTimeout(resolve, pauseAfterError));
    return ask();
  }

  /** As they are now, for a change that depends on it. Without them the customer has been told. */
  async readSubscriptions(
    caller: Caller,
    options?: RequestOptions,
  ): Promise<CustomerSubscription[] | undefined> {
    const response = await this.fetchCustomerSubscriptions(caller, options);
    const all = response?.customerSubscriptionList;
    // A server's error can count as an answer.
    if (response && !all) HttpService.instance().reportNoResponse(caller);
    return all;
  }

  /** The code is one of `SubscriptionCode`, or whatever a link names. */
  fetchSubscriptionByCode(
    code: string,
    caller: Caller,
    options: RequestOptions = {},
  ): Promise<Subscription | undefined> {
    return callBackEnd(caller, 'get', path`subscriptions/${code}/code`, {
      allowReauthCancel: 'inPlace',
      ...options,
      read: (data) => Subscription.fromJson(object(data).subscription),
    });
  }

  /** The terms on which the customer could have a product put aside. */
  fetchSubscriptionById(
    productFamilyId: number | undefined,
    productId: number | undefined,
    subscriptionId: number | undefined,
    caller: Caller,
    options: RequestOptions = {},
  ): Promise<GetSubscriptionResponse | undefined> {
    return callBackEnd(caller, 'get', path`customer/subscriptions`, {
      ...options,
      query: {
        subscriptionId: String(subscriptionId ?? null),
        productId: String(productId ?? null),
        productFamilyId: String(productFamilyId ?? null),
      },
      read: (data) => GetSubscriptionResponse.fromJson(data),
    });
  }

  fetchSubscriptionWines(
    customerSubscriptionId: number,
    caller: Caller,
    options: RequestOptions = {},
  ): Promise<SubscriptionWinesResponse | undefined> {
    return callBackEnd(
      caller,
      'get',
      path`v2/account/subscriptions/${customerSubscriptionId}/wines`,
      { ...options, read: (data) => SubscriptionWinesResponse.fromJson(data) },
    );
  }

  /** A customer without a plan has a model without options. */
  fetchWinePlanModel(
    caller: Caller,
    options: RequestOptions = {},
  ): Promise<WinePlanModel | undefined> {
    return callBackEnd(caller, 'get', path`v1/customer/wineplan/model`, {
      ...options,
      read: (data) => WinePlanModel.fromJson(data),
    });
  }

  fetchSwapOptions(
    { id }: CustomerSubscription,
    free: boolean,
    caller: Caller,
  ): Promise<SubscriptionSwapOptions | undefined> {
    return callBackEnd(caller, 'get', path`account/subscriptions/${id ?? ''}/products/swap`, {
      query: { free },
      read: (data) => SubscriptionSwapOptions.fromJson(data),
    });
  }

  /** Nobody hears when this fails: the products are then shown without the offer to reserve them. */
  async appendSubscriptionsToProducts(
    products: readonly Product[],
    caller: Caller,
  ): Promise<readonly Product[]> {
    const productFamilyIds = products.flatMap(({ productFamily }) => productFamily?.id ?? []);
    const offers = await callBackEnd(caller, 'get', path`customer/subscriptions/products`, {
      ...silent,
      query: { productFamilyIds },
      read: (data) => readOffers(object(data).subscriptionProducts),
    });
    if (!offers) return products;
    for (const product of products) {
      product.mobileSubscriptionProducts = offers.filter(
        ({ productIdentifier }) => productIdentifier === product.productFamily?.id,
      );
    }
    return products;
  }

  /** Opens what the website says about having wines put aside. */
  loadTerms(): void {
    const terms = AuthService.instance().websiteUrl('terms#stelvo');
    void NotificationService.instance().handleHttpLink(terms);
  }
}
