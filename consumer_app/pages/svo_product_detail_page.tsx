import { SvoProductDetailEventFetch } from '../blocs/events/bloc_svo_product_detail_event';
import { SvoProductDetailBloc } from '../blocs/svo_product_detail_bloc';
import type { SvoProductDetail } from '../blocs/svo_product_detail_bloc';
import { ProductType } from '../model/product/product_type';
import { brandBlue } from '../shared/app_colors';
import { useBlocState, useOwnedBloc } from '../shared/bloc_hooks';
import { productPageTexts } from '../strings/uk/product_page_texts';
import { reservationTexts as texts } from '../strings/uk/reservation_texts';
import { StaticComponent } from '../widgets/detail_page/static_component';
import { usePageAnalytics } from '../widgets/navigation/page_analytics';
import { ProductDetailHeader } from '../widgets/product_detail/product_detail_header';
import { ProductDetailIntro } from '../widgets/product_detail/product_detail_intro';
import { questionsAbout } from '../widgets/reservation/questions_about';
import { ReserveSection } from '../widgets/reservation/reserve_section';
import { Faqs } from '../widgets/subscription_signup/faqs';
import { Tag } from '../widgets/ui_library/tags/tag';
import { DetailPage } from './templates/detail_page';
import { detailPageWithoutItem } from './templates/detail_page_without_item';

/** Shows a wine or a club, and offers to reserve it if possible. The back end calls reservations SVO. */
export function SvoProductDetailPage({
  eventPath,
  productUrl,
}: {
  productUrl: string;
  /** The page that has opened this one, for analytics. */
  eventPath: string;
}) {
  usePageAnalytics({
    pageName: 'svo_product_detail',
    viewEvent: 'load_svo_product_detail_page',
    viewProperties: () => ({ product_url: productUrl, event_path: eventPath }),
  });
  const load = () => new SvoProductDetailEventFetch(productUrl);
  const bloc = useOwnedBloc(() => new SvoProductDetailBloc(), load);
  useBlocState(bloc);

  const { value: detail } = bloc.detail;
  if (!detail) {
    return detailPageWithoutItem(bloc.detail, {
      message: productPageTexts.couldNotBeRetrieved,
      onRetry: () => bloc.emitEvent(load()),
    });
  }
  const { product } = detail;
  return (
    <DetailPage
      title={product.subscriptionName}
      header={
        <ProductDetailHeader
          product={product}
          showWouldBuyAgain={product.productTypeEnum !== ProductType.Case}
          tag={detail.freeBottle && <FreeBottleTag />}
        />
      }
      pageItems={sectionsOf(detail)}
    />
  );
}

const FreeBottleTag = () => (
  <Tag
    text={texts.freeBottle}
    backgroundColor={brandBlue}
    textColor="white"
    fontSize={16}
    fontWeight="700"
  />
);

const sectionsOf = (detail: SvoProductDetail) => [
  <StaticComponent key="intro">
    <ProductDetailIntro product={detail.product} title={detail.product.familyName} />
  </StaticComponent>,
  <StaticComponent key="reserve">
    <ReserveSection product={detail.product} terms={detail} />
  </StaticComponent>,
  <Faqs
    key="questions"
    title={texts.questions}
    questions={questionsAbout(detail.product, detail.caseSvoType)}
    variant="dark"
    showBottomSeparator
  />,
];
