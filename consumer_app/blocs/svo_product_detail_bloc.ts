import { AssetType } from '../model/product/asset_type';
import { CaseSvoType } from '../model/product/case';
import type { Product } from '../model/product/product';
import { ProductType } from '../model/product/product_type';
import { AssortmentService } from '../services/assortment_service';
import { quietly } from '../services/http/back_end_call';
import { ProductService } from '../services/product_service';
import { subscriptionPriceLabel } from '../services/subscription_price_label';
import { SubscriptionService } from '../services/subscription_service';
import { Answers } from './pieces/answers';
import { BlocEventStateBase } from './bloc_event_state_base';
import type { Caller } from './bloc_event_state_base';
import type { SvoProductDetailEvent } from './events/bloc_svo_product_detail_event';
import { SvoProductDetailState } from './states/bloc_svo_product_detail_state';

const brasko = '12-bottle-brasko';

const failed = () => new SvoProductDetailState({ hasNetworkFailure: true });

/** Loads what one product costs and how often it comes, for whoever has it put aside. */
export class SvoProductDetailBloc extends BlocEventStateBase<
  SvoProductDetailEvent,
  SvoProductDetailState
> {
  private readonly loads = new Answers();

  protected async *eventHandler(event: SvoProductDetailEvent) {
    const caller = { event, bloc: this };
    const { isLatest } = this.loads.begin();
    const loading = ProductService.instance().fetchProduct(event.productUrl, caller);
    yield new SvoProductDetailState({ isFetching: true });
    const product = (await loading)?.product;
    const state = product ? await describe(product, caller) : failed();
    if (isLatest()) yield state;
  }

  protected override failureState(): SvoProductDetailState {
    return failed();
  }
}

/** Only a club cannot do without its terms. What else fails to load is left out, and nobody hears of it. */
async function describe(product: Product, caller: Caller): Promise<SvoProductDetailState> {
  const isCase = product.productTypeEnum === ProductType.Case;
  const [caseType, productInfo, details] = await Promise.all([
    readText(AssetType.subscriptionCaseType, product, caller),
    readText(isCase ? AssetType.productCase : AssetType.product, product, caller),
    SubscriptionService.instance().fetchSubscriptionById(
      product.productFamily?.id,
      product.id,
      product.mobileSubscriptionProducts?.[0]?.subscriptionId,
      caller,
      isCase ? {} : quietly,
    ),
  ]);
  const terms = details?.subscriptionProductPricing?.subscriptionProductMetadata;
  const { bottleQuantity, frequency } = terms ?? {};
  if (isCase && (frequency === undefined || bottleQuantity === undefined)) return failed();
  return new SvoProductDetailState({
    isLoaded: true,
    product,
    caseFrequency: frequency?.toString(),
    caseFrequencyPeriod: terms?.frequencyPeriod,
    casePriceLabel: subscriptionPriceLabel(terms),
    caseQuantity: bottleQuantity?.toString(),
    nextDueDate: terms?.nextBatchDate,
    freeBottle: terms?.freeBottle,
    freeDelivery: terms?.freeDelivery,
    caseSvoType: caseType?.body === brasko ? CaseSvoType.TwelveBottleBrasko : CaseSvoType.Other,
    productInfo: productInfo && AssortmentService.instance().formatProductInfo(productInfo, caller),
  });
}

const readText = (asset: AssetType, { urlString = '' }: Product, caller: Caller) =>
  AssortmentService.instance().fetchProductInfo(asset, urlString, caller, quietly);
