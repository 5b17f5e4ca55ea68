import { CaseDetailBloc } from '../blocs/case_detail_bloc';
import { CaseDetailEventFetch } from '../blocs/events/bloc_case_detail_event';
import { useBlocState, useOwnedBloc } from '../shared/bloc_hooks';
import { productPageTexts } from '../strings/uk/product_page_texts';
import { AboutCase } from '../widgets/case_detail/about_case';
import { CaseBreakdown } from '../widgets/case_detail/case_breakdown';
import { CaseDetailHeader } from '../widgets/case_detail/case_detail_header';
import { CaseDetailIntro } from '../widgets/case_detail/case_detail_intro';
import { PreorderFooter } from '../widgets/case_detail/preorder_footer';
import { Section } from '../widgets/detail_page/section';
import { StaticComponent } from '../widgets/detail_page/static_component';
import { usePageAnalytics } from '../widgets/navigation/page_analytics';
import { DetailPage } from './templates/detail_page';
import { detailPageWithoutItem } from './templates/detail_page_without_item';

/** Shows a case that can be ordered before it is in stock. */
export function PreorderDetailPage({ caseUrl }: { caseUrl: string }) {
  usePageAnalytics({
    pageName: 'preorder_detail',
    pageUrl: caseUrl,
    viewEvent: 'view_preorder_detail_page',
    viewProperties: () => ({ case_url: caseUrl }),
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
  const hasContents = (product.caseContents ?? []).length > 0;
  return (
    <DetailPage
      title={product.name}
      header={<CaseDetailHeader product={product} isBeer={false} />}
      pageItems={[
        <StaticComponent key="intro">
          <CaseDetailIntro product={product} isPreorder isBeer={false} />
        </StaticComponent>,
        <Section key="breakdown" isShown={hasContents}>
          {() => <CaseBreakdown product={product} isBeer={false} />}
        </Section>,
        <AboutCase key="about" product={product} isPreorder />,
      ]}
      footer={
        <StaticComponent>
          <PreorderFooter product={product} />
        </StaticComponent>
      }
    />
  );
}
