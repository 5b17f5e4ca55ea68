import { StyleSheet, View, useWindowDimensions } from 'react-native';
import { WallPostEventGetLikes } from '../../blocs/events/bloc_wall_post_event';
import { WallPostBloc } from '../../blocs/wall_post_bloc';
import type { Customer } from '../../model/customer';
import type { WallPost } from '../../model/wall_posts/wall_post';
import { useBlocState, useOwnedBloc } from '../../shared/bloc_hooks';
import type { PageNavigator } from '../../shared/navigation/page_navigator';
import { useHorizontalPagePadding } from '../../shared/use_horizontal_page_padding';
import { likersTexts as texts } from '../../strings/uk/wall_post_texts';
import { openPoster } from '../comment/open_poster';
import { WallPoster } from '../comment/wall_poster';
import { showDraggableScrollableSheetOrDialog } from '../sheet/draggable_sheet';
import { SheetList } from '../sheet/sheet_list';
import { BarSheet } from '../sheet/bar_sheet';
import { ShimmerContact } from '../shimmer/shimmer_skeletons';
import { useTapHighlight } from '../pictures/use_tap_highlight';
import { TouchOnlyPressable } from '../ui_library/buttons/touch_only_pressable';
import { LoadableView } from '../ui_library/page/loadable_view';
import { Separator } from '../ui_library/rows/separator';
import { AppText } from '../ui_library/text/app_text';

const smallScreen = 700;

/** Opens a list of the people who like a post. A tap on a person opens their profile on top of the list. */
export const showWallPostLikers = (post: WallPost, navigator: PageNavigator): void =>
  void showDraggableScrollableSheetOrDialog(navigator, (_, isFullyOpen) => (
    <WallPostLikers post={post} isFullyOpen={isFullyOpen} />
  ));

function WallPostLikers({ post, isFullyOpen }: { post: WallPost; isFullyOpen: boolean }) {
  const event = () => new WallPostEventGetLikes(post);
  const bloc = useOwnedBloc(() => new WallPostBloc(), event);
  const { state, version } = useBlocState(bloc);
  const paddingHorizontal = useHorizontalPagePadding();
  return (
    <BarSheet closeButton={isFullyOpen}>
      <AppText role="headlineMedium" isHeading style={[styles.title, { paddingHorizontal }]}>
        {texts.title}
      </AppText>
      <LoadableView
        data={state?.likers}
        hasFailed={state?.hasNetworkFailure}
        onRetry={() => bloc.emitEvent(event())}
        skeleton={
          <View style={[styles.list, { paddingHorizontal }]}>
            <Skeleton likes={post.likes} />
          </View>
        }
      >
        {(likers) => (
          <SheetList
            items={likers}
            renderItem={renderLiker}
            keyOf={({ urlString }, index) => urlString ?? String(index)}
            version={version}
            contentContainerStyle={[styles.list, { paddingHorizontal }]}
          />
        )}
      </LoadableView>
    </BarSheet>
  );
}

const renderLiker = (liker: Customer) => <Liker liker={liker} />;

function Liker({ liker: { fullName, status, urlString } }: { liker: Customer }) {
  const { pressHandlers, overlay } = useTapHighlight();
  const poster = { posterUrl: urlString, posterName: fullName, posterAccountType: status };
  return (
    <View>
      <Separator spacingMultiplier={0} />
      {/* Keyboards and screen readers use the link on the name instead. */}
      <TouchOnlyPressable
        onPress={() => openPoster(poster)}
        {...pressHandlers}
        style={styles.liker}
      >
        <WallPoster poster={poster} />
        {overlay}
      </TouchOnlyPressable>
    </View>
  );
}

function Skeleton({ likes = 0 }: { likes: number | undefined }) {
  const { height } = useWindowDimensions();
  const length = Math.min(likes, height > smallScreen ? 5 : 2);
  return Array.from({ length }, (_, index) => (
    <View key={index} style={styles.liker}>
      <ShimmerContact />
    </View>
  ));
}

const styles = StyleSheet.create({
  title: { paddingTop: 8, paddingBottom: 16 },
  list: { paddingBottom: 16 },
  liker: { paddingVertical: 16 },
});
