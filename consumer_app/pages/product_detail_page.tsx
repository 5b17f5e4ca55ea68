import { ProductDetailEventFetch } from '../blocs/events/bloc_product_detail_event';
import { ProductDetailBloc } from '../blocs/product_detail_bloc';
import { ProductType } from '../model/product/product_type';
import { productRoutes } from '../routes/product_routes';
import type { ProductPageProps } from '../services/route_service';
import { productPageTexts } from '../strings/uk/product_page_texts';
import { useBlocState, useOwnedBloc } from '../shared/bloc_hooks';
import { definedItems } from '../shared/defined_items';
import { ReplacementPage } from '../widgets/navigation/replacement_page';
import { usePageAnalytics } from '../widgets/navigation/page_analytics';
import { useWishlistConfirmation } from '../widgets/product_detail/use_wishlist_confirmation';
import { ProductDetailHeader } from '../widgets/product_detail/product_detail_header';
import { productSections } from '../widgets/product_detail/product_sections';
import { AbstractProductFooter } from '../widgets/detail_page/abstract_product_footer';
import { DetailPage } from './templates/detail_page';
import { detailPageWithoutItem } from './templates/detail_page_without_item';

const redirectPath = 'product_detail_page_redirect';

/** Shows a wine or another product. If the product is a beer or a case, another page replaces this one. */
export function ProductDetailPage(props: ProductPageProps) {
  const { productUrl, eventPath, eventProperties, abstractProductFooterButton } = props;
  usePageAnalytics({
    pageName: 'product_detail',
    pageUrl: productUrl,
    viewEvent: 'load_product_detail_page',
    viewProperties: () => ({
      ...eventProperties?.(),
      product_url: productUrl,
      event_path: eventPath,
    }),
  });
  const load = () => new ProductDetailEventFetch(productUrl);
  const bloc = useOwnedBloc(() => new ProductDetailBloc(), load);
  useBlocState(bloc);
  useWishlistConfirmation(bloc);

  const { product, competitorProducts } = bloc.productDetailResponse.value ?? {};
  if (!product) {
    return detailPageWithoutItem(bloc.productDetailResponse, {
      message: productPageTexts.couldNotBeRetrieved,
      onRetry: () => bloc.emitEvent(load()),
    });
  }
  const urlString = product.urlString ?? productUrl;
  if (product.productTypeEnum === ProductType.Beer) {
    const beer = { productUrl: urlString, isBeer: true, eventPath: redirectPath };
    return <ReplacementPage route={productRoutes.otherProduct} props={beer} />;
  }
  if (product.productTypeEnum === ProductType.Case) {
    const wineCase = { caseUrl: urlString, eventPath: redirectPath };
    return <ReplacementPage route={productRoutes.productCase} props={wineCase} />;
  }
  return (
    <DetailPage
      title={product.name}
      header={<ProductDetailHeader product={product} showWouldBuyAgain />}
      lazyRendering={{ initialCount: 6 }}
      pageItems={productSections({ product, bloc, eventPath, eventProperties })}
      footer={
        <AbstractProductFooter
          product={product}
          competitorProducts={definedItems(competitorProducts)}
          path={`${eventPath}/product_detail_page`}
          eventProperties={eventProperties}
          button={abstractProductFooterButton}
        />
      }
    />
  );
}
