import { useEffect, useState } from 'react';
import { StyleSheet, View, useWindowDimensions } from 'react-native';
import type { Animated } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { HomeEventFetchPromo } from '../../blocs/events/bloc_home_event';
import { homeBlocProvider } from '../../blocs/home_bloc';
import { LayoutService } from '../../services/layout_service';
import { useBlocState } from '../../shared/bloc_hooks';
import { useHorizontalPagePadding } from '../../shared/use_horizontal_page_padding';
import { useProvider } from '../../shared/provider_container';
import { ShelfController } from '../../shared/shelf_controller';
import { WebBannerPromo } from '../promos/web_promo';
import { CustomShimmer } from '../shimmer/custom_shimmer';
import { ShimmerContainer } from '../shimmer/shimmer_shapes';
import { ErrorText } from '../ui_library/messages/error_text';
import { FadeInWidget } from '../ui_library/motion/fade_in_widget';
import { CustomPageIndicator, dotSize } from '../ui_library/progress/custom_page_indicator';
import { HomeAnimationView } from './home_animation_view';
import { HomeCarousel } from './home_carousel';
import { StretchingHeader } from './stretching_header';
import { TrackingIndicator } from './tracking_indicator';
import { useStoredHeight } from './use_stored_height';

const minCarouselHeight = 350;

/** The home tab's content above the shelves. */
export function HomePromotions({
  scrollOffset,
  onRetry,
}: {
  scrollOffset: Animated.Value;
  onRetry: () => void;
}) {
  const bloc = useProvider(homeBlocProvider);
  const { state } = useBlocState(bloc);
  const window = useWindowDimensions();
  const { top } = useSafeAreaInsets();
  const paddingHorizontal = useHorizontalPagePadding();
  const [controller] = useState(() => new ShelfController());
  const isLandscape = window.width > window.height;
  useEffect(() => bloc.emitEvent(new HomeEventFetchPromo()), [bloc, isLandscape]);

  const { promos, rules, webBanner, webPromoList } = bloc;
  const aspectRatio = webPromoList?.heightRatio(window);
  const height = LayoutService.instance().headerHeight(window, minCarouselHeight, { aspectRatio });
  const { hasNetworkFailure = false, isFetching = true, isLoaded = false } = state ?? {};
  // Don't store the height after a failure: promotions can be missing then, which the next launch will probably show.
  const { storedHeight, onLayout } = useStoredHeight('promotions', isLoaded && !hasNetworkFailure);
  const isCarouselExpected = storedHeight === undefined || storedHeight >= height;

  if (hasNetworkFailure && !promos) {
    return (
      <View style={{ paddingTop: top }}>
        <ErrorText onTap={onRetry} />
      </View>
    );
  }
  return (
    <View onLayout={onLayout} style={isFetching && { minHeight: storedHeight }}>
      {!promos && isCarouselExpected && (
        <CustomShimmer builder={() => <ShimmerContainer height={height} />} />
      )}
      {promos?.length === 0 && <View style={{ height: top }} />}
      {promos && promos.length > 0 && (
        <StretchingHeader offset={scrollOffset} height={height}>
          <HomeCarousel promos={promos} controller={controller} />
        </StretchingHeader>
      )}
      <View style={styles.below}>
        {(promos ? promos.length > 1 : isCarouselExpected) && (
          <View style={styles.dots}>
            <CustomPageIndicator controller={controller} count={promos?.length ?? 0} />
          </View>
        )}
        <TrackingIndicator eventPath="home_page" />
        <HomeAnimationView {...rules.animation(window)} />
        {webBanner && (
          <FadeInWidget milliseconds={400} style={{ paddingHorizontal, paddingBottom: 8 }}>
            <WebBannerPromo webPromoData={webBanner} eventName="interact_home_web_banner_promo" />
          </FadeInWidget>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  below: { paddingTop: 24, gap: 24 },
  // Reserves the height of the dots while loading, to prevent a layout shift.
  dots: { alignSelf: 'center', height: dotSize },
});
