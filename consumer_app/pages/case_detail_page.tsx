import type { ReactElement } from 'react';
import { CaseDetailBloc } from '../blocs/case_detail_bloc';
import { CaseDetailEventFetch } from '../blocs/events/bloc_case_detail_event';
import { CaseContentTypeEnum } from '../model/product/case';
import type { Case } from '../model/product/case';
import { preorderRoutes } from '../routes/preorder_routes';
import type { CasePageProps } from '../services/route_service';
import { productPageTexts } from '../strings/uk/product_page_texts';
import { useBlocState, useOwnedBloc } from '../shared/bloc_hooks';
import { AboutCase } from '../widgets/case_detail/about_case';
import { CaseBreakdown } from '../widgets/case_detail/case_breakdown';
import { CaseDetailHeader } from '../widgets/case_detail/case_detail_header';
import { CaseDetailIntro } from '../widgets/case_detail/case_detail_intro';
import {
  FreeDeliveryIndicator,
  SpecialDeliveryIndicator,
} from '../widgets/case_detail/delivery_indicators';
import { AbstractProductFooter } from '../widgets/detail_page/abstract_product_footer';
import { Section } from '../widgets/detail_page/section';
import { StaticComponent } from '../widgets/detail_page/static_component';
import { ReplacementPage } from '../widgets/navigation/replacement_page';
import { usePageAnalytics } from '../widgets/navigation/page_analytics';
import { DetailPage } from './templates/detail_page';
import { detailPageWithoutItem } from './templates/detail_page_without_item';

export function CaseDetailPage({ caseUrl, eventPath, eventProperties }: CasePageProps) {
  usePageAnalytics({
    pageName: 'case_detail',
    pageUrl: caseUrl,
    pageRoute: eventPath,
    viewEvent: 'load_case_detail_page',
    viewProperties: () => ({ case_url: caseUrl, is_beer: 'false', event_path: eventPath }),
  });
  const fetch = () => new CaseDetailEventFetch(caseUrl);
  const bloc = useOwnedBloc(() => new CaseDetailBloc(), fetch);
  useBlocState(bloc);

  const { value: product } = bloc.caseProduct;
  if (!product) {
    return detailPageWithoutItem(bloc.caseProduct, {
      message: productPageTexts.couldNotBeRetrieved,
      onRetry: () => bloc.emitEvent(fetch()),
    });
  }
  if (product.preOrder) {
    const preorder = { caseUrl: product.urlString ?? caseUrl };
    return <ReplacementPage route={preorderRoutes.preorder} props={preorder} />;
  }
  const isBeer = isBeerCase(product);
  return (
    <DetailPage
      title={product.name}
      header={<CaseDetailHeader product={product} isBeer={isBeer} />}
      pageItems={sectionsOf(product, isBeer)}
      footer={
        <AbstractProductFooter
          product={product}
          path={`${eventPath}/case_detail_page`}
          eventProperties={eventProperties}
        />
      }
    />
  );
}

const isBeerCase = ({ caseContents }: Case) =>
  caseContents?.every(({ typeEnum }) => typeEnum === CaseContentTypeEnum.Beer) ?? false;

function sectionsOf(product: Case, isBeer: boolean): ReactElement[] {
  const { caseContents = [], freeDelivery = false, specialDelivery = false } = product;
  return [
    <StaticComponent key="intro">
      <CaseDetailIntro product={product} isPreorder={false} isBeer={isBeer} />
    </StaticComponent>,
    <Section key="delivery" isShown={freeDelivery || specialDelivery}>
      {() =>
        freeDelivery ? (
          <FreeDeliveryIndicator quickDelivery={specialDelivery} />
        ) : (
          <SpecialDeliveryIndicator />
        )
      }
    </Section>,
    <Section key="breakdown" isShown={caseContents.length > 0}>
      {() => <CaseBreakdown product={product} isBeer={isBeer} />}
    </Section>,
    <AboutCase key="about" product={product} isPreorder={false} />,
  ];
}
