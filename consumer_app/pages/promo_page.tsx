import { StyleSheet, View } from 'react-native';
import { PromoEventFetch } from '../blocs/events/bloc_promo_event';
import { PromoBloc } from '../blocs/promo_bloc';
import { brandBlue } from '../shared/app_colors';
import { useBlocState, useOwnedBloc } from '../shared/bloc_hooks';
import { usePageAnalytics } from '../widgets/navigation/page_analytics';
import { PromoBanner } from '../widgets/promos/promo_banner';
import { promoSections } from '../widgets/promos/promo_sections';
import { ErrorText } from '../widgets/ui_library/messages/error_text';
import { DetailPage } from './templates/detail_page';
import { detailPageOutline } from './templates/detail_page_outline';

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

  const { hasFailed, value: promotion } = bloc.promoResponse;
  if (promotion) {
    const { banner, heading } = promotion;
    const content = { title: heading, pageItems: promoSections(promotion) };
    if (banner) return <DetailPage {...content} header={<PromoBanner name={banner} />} />;
    const header = <View style={styles.plainHeader} />;
    return <DetailPage key="plain" {...content} header={header} headerHeight={56} />;
  }
  if (!hasFailed) return detailPageOutline();
  return detailPageOutline(<ErrorText onTap={() => bloc.emitEvent(fetch())} />);
}

const styles = StyleSheet.create({ plainHeader: { flex: 1, backgroundColor: brandBlue } });
