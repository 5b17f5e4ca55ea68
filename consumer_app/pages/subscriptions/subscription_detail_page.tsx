import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useHorizontalPagePadding } from '../../shared/use_horizontal_page_padding';
import { subscriptionPageTexts } from '../../strings/uk/subscription_texts';
import { usePageAnalytics } from '../../widgets/navigation/page_analytics';
import { CancelSubscriptionButton } from '../../widgets/subscriptions/detail/cancel_subscription_button';
import { SubscriptionDetailAppBar } from '../../widgets/subscriptions/detail/subscription_detail_app_bar';
import { SubscriptionDetailPrice } from '../../widgets/subscriptions/detail/subscription_detail_price';
import { SubscriptionDetailStatusCommentary } from '../../widgets/subscriptions/detail/subscription_detail_status_commentary';
import { SubscriptionDetailTitle } from '../../widgets/subscriptions/detail/subscription_detail_title';
import { SubscriptionDetailsShimmerTable } from '../../widgets/subscriptions/detail/subscription_details_shimmer_table';
import { SubscriptionDetailsTable } from '../../widgets/subscriptions/detail/subscription_details_table';
import { TasteTiles } from '../../widgets/subscriptions/detail/taste_tiles';
import {
  CatchUpWithOrloTile,
  MeetTheWinemakerTile,
  TileGroup,
  TrackMyWineTile,
  WhatsInTheBoxTile,
} from '../../widgets/subscriptions/detail/tiles';
import { TimingButton } from '../../widgets/subscriptions/detail/timing_button';
import { useShownSubscription } from '../../widgets/subscriptions/detail/use_shown_subscription';
import type { SubscriptionKey } from '../../widgets/subscriptions/detail/use_shown_subscription';
import { LoadableView } from '../../widgets/ui_library/page/loadable_view';
import { PageScrollView } from '../../widgets/ui_library/page/page_scroll';
import { AppText } from '../../widgets/ui_library/text/app_text';

/** Shows a subscription: the status of its next case, and all its settings. */
export function SubscriptionDetailPage(props: SubscriptionKey) {
  usePageAnalytics({ pageName: 'subscription_detail' });
  const { addresses, cards, customerSubscription, hasFailed, reload, winesResponse } =
    useShownSubscription(props);
  const paddingHorizontal = useHorizontalPagePadding();
  const { bottom } = useSafeAreaInsets();
  const { batchCase, canUnskipSubscription, isOnItsWay, orderTracking } = winesResponse ?? {};
  const winemakerUrl = customerSubscription?.mobileProduct?.winemakerUrl;

  return (
    <View style={styles.page}>
      <SubscriptionDetailAppBar winesResponse={winesResponse} />
      <PageScrollView
        contentContainerStyle={[styles.content, { paddingHorizontal, paddingBottom: bottom }]}
      >
        {customerSubscription && (
          <>
            <SubscriptionDetailTitle customerSubscription={customerSubscription} />
            <SubscriptionDetailStatusCommentary
              customerSubscription={customerSubscription}
              winesResponse={winesResponse}
            />
          </>
        )}
        {winesResponse && !canUnskipSubscription && (
          <SubscriptionDetailPrice winesResponse={winesResponse} />
        )}
        {winesResponse && <TimingButton winesResponse={winesResponse} />}
        <TileGroup>
          {isOnItsWay && orderTracking && <TrackMyWineTile orderTracking={orderTracking} />}
          {customerSubscription && (batchCase?.batchCaseLines?.length ?? 0) > 0 && (
            <WhatsInTheBoxTile customerSubscription={customerSubscription} />
          )}
        </TileGroup>
        <AppText role="headlineMedium" isHeading>
          {subscriptionPageTexts.details}
        </AppText>
        <LoadableView
          data={customerSubscription && winesResponse}
          hasFailed={hasFailed}
          skeleton={<SubscriptionDetailsShimmerTable customerSubscription={customerSubscription} />}
          onRetry={reload}
        >
          {(response) => (
            <SubscriptionDetailsTable
              customerSubscription={customerSubscription!}
              winesResponse={response}
              addresses={addresses}
              cards={cards}
            />
          )}
        </LoadableView>
        <TileGroup>
          {customerSubscription?.isStelvo && winemakerUrl !== undefined && (
            <MeetTheWinemakerTile winemakerUrl={winemakerUrl} />
          )}
          {customerSubscription?.isUkVellara && <CatchUpWithOrloTile />}
        </TileGroup>
        {customerSubscription?.isWineCellaro && <TasteTiles winesResponse={winesResponse} />}
        <CancelSubscriptionButton winesResponse={winesResponse} />
      </PageScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  content: { paddingTop: 8, gap: 24 },
});
