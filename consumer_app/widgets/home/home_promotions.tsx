import { useEffect } from 'react';
import { StyleSheet, View, useWindowDimensions } from 'react-native';
import { HomeEventFetchPromo } from '../../blocs/events/bloc_home_event';
import { HomeBloc } from '../../blocs/home_bloc';
import { LayoutService } from '../../services/layout_service';
import { useBlocState } from '../../shared/bloc_hooks';
import { useHorizontalPagePadding } from '../../shared/page_padding';
import { singletonProvider, useProvider } from '../../shared/provider_container';
import { WebBannerPromo } from '../promos/web_promo';
import { CustomShimmer } from '../shimmer/custom_shimmer';
import { ShimmerContainer } from '../shimmer/shimmer_shapes';
import { ErrorText } from '../ui_library/messages/error_text';
import { FadeInWidget } from '../ui_library/motion/fade_in_widget';
import { PromotionRow } from './promotion_row';
import { useKeptHeight } from './use_kept_height';

export const homeBlocProvider = singletonProvider(HomeBloc.instance);

const smallestRow = 350;

/** What the editors promote at the top of the home tab. */
export function HomePromotions() {
  const bloc = useProvider(homeBlocProvider);
  const { state } = useBlocState(bloc);
  const window = useWindowDimensions();
  const paddingHorizontal = useHorizontalPagePadding();
  const fetch = () => bloc.emitEvent(new HomeEventFetchPromo());
  useEffect(() => bloc.emitEvent(new HomeEventFetchPromo()), [bloc]);

  const { webBanner, webPromoList } = bloc;
  const aspectRatio = webPromoList?.heightRatio(window);
  const rowHeight = LayoutService.instance().headerHeight(window, smallestRow, { aspectRatio });
  const isLoaded = state?.isLoaded ?? false;
  const { keptHeight = rowHeight + topSpace, onLayout } = useKeptHeight('promotions', isLoaded);

  if (state?.hasNetworkFailure && !webPromoList) return <ErrorText onTap={fetch} />;
  return (
    <View onLayout={onLayout} style={[styles.box, !isLoaded && { height: keptHeight }]}>
      {!webPromoList && keptHeight > 0 && (
        <View style={[styles.row, { paddingHorizontal }]}>
          <CustomShimmer isLoaded={false} builder={() => <ShimmerContainer height={rowHeight} />} />
        </View>
      )}
      {webPromoList && webPromoList.promos.length > 0 && (
        <View style={styles.row}>
          <PromotionRow promos={webPromoList.promos} height={rowHeight} />
        </View>
      )}
      {webBanner && (
        <FadeInWidget milliseconds={400} style={[styles.row, { paddingHorizontal }]}>
          <WebBannerPromo webPromoData={webBanner} eventName="interact_home_web_banner_promo" />
        </FadeInWidget>
      )}
    </View>
  );
}

const topSpace = 16;

const styles = StyleSheet.create({
  box: { overflow: 'hidden' },
  row: { paddingTop: topSpace },
});
