import type { ReactElement } from 'react';
import { ProductDetailEventFetch } from '../blocs/events/bloc_product_detail_event';
import { ProductDetailBloc } from '../blocs/product_detail_bloc';
import type { Product } from '../model/product/product';
import { ProductType } from '../model/product/product_type';
import { WallPostType } from '../model/wall_posts/wall_post_type';
import type { OtherProductPageProps } from '../services/route_service';
import { useBlocState, useOwnedBloc } from '../shared/bloc_hooks';
import { definedItems } from '../shared/defined_items';
import { productPageTexts as texts } from '../strings/uk/product_page_texts';
import { Reviews } from '../widgets/comment/reviews';
import { AbstractProductFooter } from '../widgets/detail_page/abstract_product_footer';
import { Section } from '../widgets/detail_page/section';
import { StaticComponent } from '../widgets/detail_page/static_component';
import { usePageAnalytics } from '../widgets/navigation/page_analytics';
import { AboutProduct } from '../widgets/product_detail/about_product';
import { useWishlistConfirmation } from '../widgets/product_detail/use_wishlist_confirmation';
import { InteractionOptions } from '../widgets/product_detail/interaction_options';
import { ProductDetailHeader } from '../widgets/product_detail/product_detail_header';
import { ProductDetailIntro } from '../widgets/product_detail/product_detail_intro';
import { ProductDetailIntroPanel } from '../widgets/product_detail/product_detail_intro_panel';
import { ShimmerOtherProductDetail } from '../widgets/product_detail/shimmer_other_product_detail';
import { DetailPage } from './templates/detail_page';
import { detailPageWithoutItem } from './templates/detail_page_without_item';

/** Shows a beer, or another product that isn't a wine, such as a spirit or a gift. */
export function OtherProductDetailPage(props: OtherProductPageProps) {
  const { productUrl, isBeer, eventPath, eventProperties } = props;
  usePageAnalytics({
    pageName: 'other_product_detail',
    pageRoute: eventPath,
    viewEvent: 'view_other_product_detail_page',
    viewProperties: () => ({
      product_url: productUrl,
      is_beer: String(isBeer),
      event_path: eventPath,
    }),
  });
  const load = () => new ProductDetailEventFetch(productUrl);
  const bloc = useOwnedBloc(() => new ProductDetailBloc(), load);
  useBlocState(bloc);
  useWishlistConfirmation(bloc);

  const { product, competitorProducts = [] } = bloc.productDetailResponse.value ?? {};
  if (!product) {
    return detailPageWithoutItem(bloc.productDetailResponse, {
      message: texts.couldNotBeRetrieved,
      onRetry: () => bloc.emitEvent(load()),
      skeleton: <ShimmerOtherProductDetail />,
    });
  }
  return (
    <DetailPage
      title={product.name}
      header={<ProductDetailHeader product={product} showWouldBuyAgain />}
      pageItems={sectionsOf(product, { ...props, bloc })}
      footer={
        isBeer ? undefined : (
          <AbstractProductFooter
            product={product}
            competitorProducts={definedItems(competitorProducts)}
            path="other_product_detail_page"
            eventProperties={eventProperties}
          />
        )
      }
    />
  );
}

function sectionsOf(
  product: Product,
  props: OtherProductPageProps & { bloc: ProductDetailBloc },
): ReactElement[] {
  const { bloc, eventPath, eventProperties } = props;
  return [
    <StaticComponent key="intro">
      <ProductDetailIntro product={product} />
    </StaticComponent>,
    <ProductDetailIntroPanel key="film" product={product} />,
    <Section key="options" isShown={product.productTypeEnum !== ProductType.NonWine}>
      {() => <InteractionOptions {...{ product, bloc, eventPath, eventProperties }} />}
    </Section>,
    <Section key="about" tabletOnly>
      {() => <AboutProduct product={product} bloc={bloc} title={texts.aboutThisProduct} />}
    </Section>,
    <Section key="comments" tabletOnly>
      {() => (
        <Reviews
          wallPostType={WallPostType.product}
          urlString={props.productUrl}
          name={product.name}
        />
      )}
    </Section>,
  ];
}
