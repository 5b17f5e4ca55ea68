import { AssetType } from '../model/product/asset_type';
import { CaseSvoType } from '../model/product/case';
import type { Product } from '../model/product/product';
import { ProductType } from '../model/product/product_type';
import { AssortmentService } from '../services/assortment_service';
import { silent } from '../services/http/back_end_call';
import { ProductService } from '../services/product_service';
import { subscriptionPriceLabel } from '../services/subscription_price_label';
import { SubscriptionService } from '../services/subscription_service';
import { BlocEventStateBase } from './bloc_event_state_base';
import type { Caller } from './bloc_event_state_base';
import { FieldsChanged } from './bloc_state';
import type { SvoProductDetailEvent } from './events/bloc_svo_product_detail_event';
import { Loadable } from './pieces/loadable';

const braskoCaseType = '12-bottle-brasko';

/** A product that can be reserved, and the terms of the reservation. The back end calls reservations SVO. */
export interface SvoProductDetail {
  readonly product: Product;
  /** The number of cases in a year. */
  readonly caseFrequency: string | undefined;
  /** The period between two cases as text, such as "3 months". */
  readonly caseFrequencyPeriod: string | undefined;
  readonly casePriceLabel: string | undefined;
  /** The number of bottles in a case. */
  readonly caseQuantity: string | undefined;
  readonly nextDueDate: string | undefined;
  readonly freeBottle: boolean | undefined;
  readonly freeDelivery: boolean | undefined;
  readonly caseSvoType: CaseSvoType;
  readonly productInfo: readonly string[] | undefined;
}

/** Loads a product and the terms of its reservation, such as the price and the frequency. */
export class SvoProductDetailBloc extends BlocEventStateBase<SvoProductDetailEvent, FieldsChanged> {
  readonly detail = new Loadable<SvoProductDetail>();

  protected eventHandler(event: SvoProductDetailEvent) {
    const caller = { event, bloc: this };
    return this.detail.load(
      async () => {
        const response = await ProductService.instance().fetchProduct(event.productUrl, caller);
        return response?.product && addTerms(response.product, caller);
      },
      () => new FieldsChanged(),
    );
  }
}

/**
 * Returns a product with the terms of its reservation. For a case, returns `undefined` if the number of bottles or the
 * frequency is unknown.
 */
async function addTerms(product: Product, caller: Caller): Promise<SvoProductDetail | undefined> {
  const isCase = product.productTypeEnum === ProductType.Case;
  const [caseType, productInfo, details] = await Promise.all([
    fetchText(AssetType.subscriptionCaseType, product, caller),
    fetchText(isCase ? AssetType.productCase : AssetType.product, product, caller),
    SubscriptionService.instance().fetchSubscriptionById(
      product.productFamily?.id,
      product.id,
      product.mobileSubscriptionProducts?.[0]?.subscriptionId,
      caller,
      isCase ? {} : silent,
    ),
  ]);
  const terms = details?.subscriptionProductPricing?.subscriptionProductMetadata;
  const { bottleQuantity, frequency } = terms ?? {};
  if (isCase && (frequency === undefined || bottleQuantity === undefined)) return undefined;
  return {
    product,
    caseFrequency: frequency?.toString(),
    caseFrequencyPeriod: terms?.frequencyPeriod,
    casePriceLabel: subscriptionPriceLabel(terms),
    caseQuantity: bottleQuantity?.toString(),
    nextDueDate: terms?.nextBatchDate,
    freeBottle: terms?.freeBottle,
    freeDelivery: terms?.freeDelivery,
    caseSvoType:
      caseType?.body === braskoCaseType ? CaseSvoType.TwelveBottleBrasko : CaseSvoType.Other,
    productInfo: productInfo && AssortmentService.instance().formatProductInfo(productInfo, caller),
  };
}

const fetchText = (asset: AssetType, { urlString = '' }: Product, caller: Caller) =>
  AssortmentService.instance().fetchProductInfo(asset, urlString, caller, silent);
