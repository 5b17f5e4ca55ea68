import type { Caller } from '../blocs/bloc_event_state_base';
import { WineCellaroCart } from '../model/checkout/wine_cellaro_cart';
import type { CaseContent } from '../model/product/case';
import { DynamicCase } from '../model/subscription/dynamic_case';
import { SubscriptionCode } from '../model/subscription/subscription_code';
import type { SubscriptionPricePoint } from '../model/subscription/subscription_price_point';
import type { SubscriptionSplitType } from '../model/subscription/subscription_split_type';
import type { HttpResponse } from '../shared/http_client';
import { path } from '../shared/url';
import { sharedSubscriptionTexts } from '../strings/uk/shared_subscription_texts';
import { callBackEnd } from './http/back_end_call';
import type { ReportOptions } from './http/result';
import { HttpService } from './http_service';
import { RuleService } from './rule_service';

const priceGroups = new Map([
  [5, 'LOW'],
  [6, 'MEDIUM'],
  [7, 'HIGH'],
  [8, 'SUPER_HIGH'],
]);

interface FirstCaseRequest {
  caseSize: number;
  pricePoint: SubscriptionPricePoint | undefined;
  productId: number;
  caseSplit?: readonly SubscriptionSplitType[];
}

const quantitiesByCode = (split: readonly SubscriptionSplitType[]) =>
  Object.fromEntries(
    split.map(({ definedSplitType, quantity = 0 }) => [definedSplitType?.code ?? '', quantity]),
  );

const priceRank = ({ promotionalPrice }: CaseContent) => (promotionalPrice === 0 ? 0 : 1);

/** Builds and prices the first case for customers who are joining Wine Cellaro, a wine subscription. */
export class FirstCaseService {
  private static readonly shared = new FirstCaseService();

  private latestRequest: FirstCaseRequest | undefined;
  private latestCase: DynamicCase | undefined;

  static instance(): FirstCaseService {
    return this.shared;
  }

  /**
   * Returns the product id for a first case of this size. The app needs the id to request the case, to load its price
   * and to order it.
   */
  async fetchWineCellaroFirstCaseProductId(
    caseSize: number,
    caller: Caller,
  ): Promise<number | undefined> {
    const page = 'wine-cellaro-signup-case.html';
    const content = await RuleService.instance().fetchContentResponse(page, caller, {
      allowReauthCancel: 'resend',
    });
    const objectNamed = (name: string) => content?.objects?.find((object) => object?.name === name);
    return (objectNamed(`caseSize${caseSize}`) ?? objectNamed('dynamicProduct'))?.objectId;
  }

  /**
   * True if `firstCase` is the latest case that was requested. A sign-up orders the latest case, even if the page shows
   * another.
   */
  canBeOrdered(firstCase: DynamicCase): boolean {
    return firstCase === this.latestCase;
  }

  /**
   * Returns a first case, with its free bottles at the top of the list. Returns `undefined` if the back end can't build
   * the case, or the request fails.
   */
  async fetchFirstCase(
    request: FirstCaseRequest,
    caller: Caller,
  ): Promise<DynamicCase | undefined> {
    this.latestRequest = request;
    this.latestCase = undefined;
    const firstCase = await this.build(request, caller);
    if (this.latestRequest === request) this.latestCase = firstCase;
    return firstCase;
  }

  private build(
    { caseSize, caseSplit, pricePoint, productId }: FirstCaseRequest,
    caller: Caller,
  ): Promise<DynamicCase | undefined> {
    const reportUnavailable = (response: HttpResponse) => {
      HttpService.instance().handleNetworkError(
        sharedSubscriptionTexts.noFirstCase,
        response,
        caller,
        { allowRetry: false, overrideServerMessage: true, serverMessage: true },
      );
      return undefined;
    };
    return callBackEnd(caller, 'post', path`v1/dynamic-customer-case.json`, {
      body: {
        caseSize,
        priceGroup: priceGroups.get(pricePoint?.id ?? 0) ?? 'MEDIUM',
        productId,
        subscriptionCode: SubscriptionCode.WineCellaro,
        ...(caseSplit && { caseSplit: quantitiesByCode(caseSplit) }),
      },
      codes: { 400: reportUnavailable, 800: reportUnavailable },
      read: (data) => {
        const firstCase = DynamicCase.fromJson(data);
        if (!firstCase.data) throw new Error('The first case came without its wines');
        firstCase.data.sort((one, other) => priceRank(one) - priceRank(other));
        return firstCase;
      },
    });
  }

  /**
   * Returns a temporary basket with only the first case, to show its price with delivery to this address. The back end
   * only knows the price of the first case that was requested last.
   */
  fetchTemporaryCart(
    productId: number | undefined,
    addressId: number | undefined,
    caller: Caller,
    options: ReportOptions = {},
  ): Promise<WineCellaroCart | undefined> {
    return callBackEnd(caller, 'post', path`customer/temporary-cart`, {
      allowReauthCancel: 'resend',
      ...options,
      body: {
        items: [{ productId, quantity: 1, free: false }],
        ...(addressId !== undefined && { addressId: String(addressId) }),
      },
      read: (data) => WineCellaroCart.fromJson(data),
    });
  }
}
