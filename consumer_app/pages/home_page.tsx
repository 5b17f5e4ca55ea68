import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AssortmentBloc } from '../blocs/assortment_bloc';
import { AssortmentEventRefreshCache } from '../blocs/events/bloc_assortment_event';
import { BasketEventFetch, BasketEventFetchSummary } from '../blocs/events/bloc_basket_event';
import { HomeEventFetchPromo } from '../blocs/events/bloc_home_event';
import { RecommendedEventRefreshCache } from '../blocs/events/bloc_recommended_event';
import {
  MyProductsEventFetch,
  MyProductsEventRefreshCache,
  MyProductsType,
} from '../blocs/events/bloc_my_products_event';
import { HomeBloc } from '../blocs/home_bloc';
import { MyProductsBloc } from '../blocs/my_products_bloc';
import { RecommendedBloc } from '../blocs/recommended_bloc';
import { operatingSystem } from '../platform/operating_system';
import { HeapService } from '../services/heap_service';
import { useOwnedBloc } from '../shared/bloc_hooks';
import { useProvider } from '../shared/provider_container';
import { homeTexts } from '../strings/uk/home_texts';
import { basketBlocProvider } from '../top_level_providers';
import { LazySections } from '../widgets/ui_library/page/lazy_sections';
import { HomePromotions } from '../widgets/home/home_promotions';
import { LayoutShiftGuard } from '../widgets/home/layout_shift_guard';
import { homeShelves, useShowsShelves } from '../widgets/home/home_shelves';
import { UnratedWinesShelf } from '../widgets/home/unrated_wines_shelf';
import { usePageAnalytics } from '../widgets/navigation/page_analytics';
import { RecommendedWines } from '../widgets/recommended/recommended_wines';
import { CustomRefreshIndicator } from '../widgets/ui_library/page/custom_refresh_indicator';
import { PageScrollView, usePageScroll } from '../widgets/ui_library/page/page_scroll';
import { HiddenTitle } from '../widgets/ui_library/text/hidden_title';

/** The first tab: promotions, and shelves of products. */
export function HomePage() {
  usePageAnalytics({ pageName: 'home', sharesTimer: true });
  const basketBloc = useProvider(basketBlocProvider);
  const assortments = useOwnedBloc(() => new AssortmentBloc({ cacheResults: true }));
  const recommended = useOwnedBloc(() => new RecommendedBloc({ cacheResults: true }));
  const unrated = useOwnedBloc(
    () => new MyProductsBloc({ cacheResults: true }),
    () => new MyProductsEventFetch(MyProductsType.ratable),
  );
  const scroll = usePageScroll();
  const showsShelves = useShowsShelves();
  useEffect(() => {
    basketBloc.emitEvent(new BasketEventFetch({ showFetching: true, skipIfRecent: true }));
    basketBloc.emitEvent(new BasketEventFetchSummary({ skipIfRecent: true }));
  }, [basketBloc]);

  const [isRefreshed, setIsRefreshed] = useState(false);
  const refresh = () => {
    setIsRefreshed(true);
    HeapService.instance().track('home_page_manual_refresh');
    HomeBloc.instance().emitEvent(new HomeEventFetchPromo());
    unrated.emitEvent(new MyProductsEventRefreshCache());
    assortments.emitEvent(new AssortmentEventRefreshCache());
    recommended.emitEvent(new RecommendedEventRefreshCache());
  };
  return (
    <View style={styles.page}>
      <HiddenTitle>{homeTexts.title}</HiddenTitle>
      <CustomRefreshIndicator
        onRefresh={refresh}
        // On iOS, don't show a spinner: the promotions stretch when the customer pulls the page down.
        showIndicator={operatingSystem.name !== 'ios'}
      >
        <PageScrollView {...scroll.props}>
          <LayoutShiftGuard
            above={<HomePromotions scrollOffset={scroll.offset} onRetry={refresh} />}
          >
            <View style={styles.gap} />
            <UnratedWinesShelf bloc={unrated} below={recommended} isRefreshed={isRefreshed} />
            <LazySections offset={scroll.offset} initialCount={1} screensAhead={1.25}>
              {[
                <RecommendedWines key="recommended" bloc={recommended} />,
                ...(showsShelves ? homeShelves(assortments) : []),
              ]}
            </LazySections>
            <View style={styles.end} />
          </LayoutShiftGuard>
        </PageScrollView>
      </CustomRefreshIndicator>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  gap: { height: 24 },
  end: { height: 16 },
});
