import { StyleSheet, View } from 'react-native';
import { PromoEventFetch } from '../blocs/events/bloc_promo_event';
import { PromoBloc } from '../blocs/promo_bloc';
import { brandBlue } from '../shared/app_colors';
import { useBlocState, useOwnedBloc } from '../shared/bloc_hooks';
import { usePageAnalytics } from '../widgets/navigation/page_analytics';
import { PromoBanner } from '../widgets/promos/promo_banner';
import { promoSections } from '../widgets/promos/promo_sections';
import { DetailPage } from './templates/detail_page';
import { detailPageWithoutItem } from './templates/detail_page_without_item';

/** The landing page of a promotion, with the wines and cases on offer. */
export function PromoPage({ contentPath }: { contentPath: string }) {
  usePageAnalytics({
    pageName: 'promo',
    pageUrl: contentPath,
    viewEvent: 'view_promo_page',
    viewProperties: () => ({ url: contentPath }),
  });
  const fetch = () => new PromoEventFetch(contentPath);
  const bloc = useOwnedBloc(() => new PromoBloc(), fetch);
  useBlocState(bloc);

  const { value: promotion } = bloc.promoResponse;
  if (!promotion) {
    const onRetry = () => bloc.emitEvent(fetch());
    return detailPageWithoutItem(bloc.promoResponse, { onRetry });
  }
  const { banner, heading } = promotion;
  const content = { title: heading, pageItems: promoSections(promotion) };
  if (banner) return <DetailPage {...content} header={<PromoBanner name={banner} />} />;
  const header = <View style={styles.plainHeader} />;
  return <DetailPage key="plain" {...content} header={header} headerHeight={56} />;
}

const styles = StyleSheet.create({ plainHeader: { flex: 1, backgroundColor: brandBlue } });
