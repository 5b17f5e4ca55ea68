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
import { valueOrReport } from './http/result';
import type { ReportOptions, Result } from './http/result';
import { HttpService } from './http_service';
import type { GetOptions } from './http/request_options';
import { NotificationService } from './notification_service';

const readOffers = list(record(() => SubscriptionProduct));

/** Options for loading subscriptions. Pass `silent` to load them in the background, without showing an error. */
export type BackgroundOptions = ReportOptions &
  Pick<GetOptions, 'allowReauthCancel' | 'noRetryOnTimeout' | 'timeLimit'>;

const retryDelay = 1_000;

function parseSubscriptions(httpResponse: HttpResponse): SubscriptionsResponse | undefined {
  try {
    const response = SubscriptionsResponse.fromJson(
      object(responseJson(httpResponse)).responseData,
    );
    return response.customerSubscriptionList && response;
  } catch {
    return undefined;
  }
}

/** Loads the customer's subscriptions, and the subscriptions that they can sign up for. */
export class SubscriptionService {
  private static readonly shared = new SubscriptionService();

  static instance(): SubscriptionService {
    return this.shared;
  }

  async fetchCustomerSubscriptions(
    caller: Caller,
    options: BackgroundOptions = {},
  ): Promise<SubscriptionsResponse | undefined> {
    return valueOrReport(await this.findCustomerSubscriptions(caller, options), options);
  }

  /**
   * Loads the customer's subscriptions. Returns a failure instead of reporting it. The back end responds with status
   * 500 and no list if the customer has no subscriptions, but also after a temporary error. So the app resends the
   * request once. If the list is still missing, returns a response without a list.
   */
  async findCustomerSubscriptions(
    caller: Caller,
    options: BackgroundOptions = {},
  ): Promise<Result<SubscriptionsResponse>> {
    let isListMissing = false;
    const load = () =>
      callForResult(caller, 'get', path`account/subscriptions`, {
        ...options,
        codes: {
          500(httpResponse) {
            const response = parseSubscriptions(httpResponse);
            isListMissing = !response;
            return response ?? new SubscriptionsResponse();
          },
        },
        read: (data) => SubscriptionsResponse.fromJson(data),
      });
    const result = await load();
    if (!isListMissing) return result;
    await new Promise((resolve) => setTimeout(resolve, retryDelay));
    return load();
  }

  /**
   * Loads the customer's subscriptions for a change that depends on the latest data. Reports a failure, and then
   * returns `undefined`.
   */
  async readSubscriptions(
    caller: Caller,
    options?: BackgroundOptions,
  ): Promise<CustomerSubscription[] | undefined> {
    const response = await this.fetchCustomerSubscriptions(caller, options);
    const subscriptions = response?.customerSubscriptionList;
    // The list is missing if the customer has no subscriptions, but also after a temporary error. The app can't tell
    // which, so it shows an error.
    if (response && !subscriptions) HttpService.instance().reportNoResponse(caller);
    return subscriptions;
  }

  /** Loads a subscription by its code, which is a `SubscriptionCode` or any text from a link. */
  fetchSubscriptionByCode(
    code: string,
    caller: Caller,
    options: BackgroundOptions = {},
  ): Promise<Subscription | undefined> {
    return callBackEnd(caller, 'get', path`subscriptions/${code}/code`, {
      allowReauthCancel: 'resend',
      ...options,
      read: (data) => Subscription.fromJson(object(data).subscription),
    });
  }

  /**
   * Returns the terms on which the customer can reserve future deliveries of a product: each new vintage of a wine, or
   * the regular cases of a club.
   */
  fetchSubscriptionById(
    productFamilyId: number | undefined,
    productId: number | undefined,
    subscriptionId: number | undefined,
    caller: Caller,
    options: BackgroundOptions = {},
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
    options: BackgroundOptions = {},
  ): Promise<SubscriptionWinesResponse | undefined> {
    return callBackEnd(
      caller,
      'get',
      path`v2/account/subscriptions/${customerSubscriptionId}/wines`,
      { ...options, read: (data) => SubscriptionWinesResponse.fromJson(data) },
    );
  }

  /**
   * Loads the customer's wine plan, an older kind of subscription. If they have none, the returned model has no
   * `container`.
   */
  fetchWinePlanModel(
    caller: Caller,
    options: BackgroundOptions = {},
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

  /**
   * Adds to each product the terms on which the customer can reserve it. If the terms fail to load, returns the
   * products unchanged.
   */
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

  /** Opens the website's terms for reserving wines. */
  loadTerms(): void {
    const terms = AuthService.instance().websiteUrl('terms#stelvo');
    void NotificationService.instance().handleHttpLink(terms);
  }
}
