import { useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { WallPostEventFetch } from '../blocs/events/bloc_wall_post_event';
import { WallPostBloc } from '../blocs/wall_post_bloc';
import type { WallPost } from '../model/wall_posts/wall_post';
import { wallRoutes } from '../routes/wall_routes';
import type { Wall } from '../services/wall_service';
import { useBlocState, useOwnedBloc } from '../shared/bloc_hooks';
import { rootNavigator } from '../shared/navigation/page_navigator';
import { useHorizontalPagePadding } from '../shared/use_horizontal_page_padding';
import { wallListTexts as texts } from '../strings/uk/community_texts';
import { usePageAnalytics } from '../widgets/navigation/page_analytics';
import { ShimmerReviews } from '../widgets/shimmer/shimmer_reviews';
import { AnimatedAppBar, useAppBarScroll } from '../widgets/ui_library/page/animated_app_bar';
import { ErrorText } from '../widgets/ui_library/messages/error_text';
import { LoadableList } from '../widgets/ui_library/page/loadable_list';
import { WallPostBottomBar } from '../widgets/wall_posts/wall_post_bottom_bar';
import { WallPostEventListener } from '../widgets/wall_posts/wall_post_event_listener';
import { WallPostWidget } from '../widgets/wall_posts/wall_post_widget';
import { WallpostDropdownMenus } from '../widgets/wall_posts/wallpost_dropdown_menus';

/** Shows a whole wall. With `lastPost`, starts with the posts that follow `lastPost`. */
export function WallPostPage({
  wall,
  title,
  prompt,
  showWherePosted = false,
  lastPost,
}: {
  wall: Wall;
  title: string;
  /** The label of the button to write a post. `undefined` if the customer may only read. */
  prompt?: string | undefined;
  showWherePosted?: boolean;
  lastPost?: WallPost | undefined;
}) {
  usePageAnalytics({ pageName: 'wall_post', pageUrl: wall.urlString });
  const bloc = useOwnedBloc(
    () => new WallPostBloc(),
    () => new WallPostEventFetch({ ...wall, lastPost }),
  );
  const { version } = useBlocState(bloc);
  const scroll = useAppBarScroll();
  const paddingHorizontal = useHorizontalPagePadding();
  const { bottom } = useSafeAreaInsets();
  const { posts } = bloc.wall;
  const restart = () => bloc.emitEvent(new WallPostEventFetch({ ...wall, restart: true }));
  const renderPost = useCallback(
    (post: WallPost) => (
      <WallPostWidget post={post} bloc={bloc} showWherePosted={showWherePosted} />
    ),
    [bloc, showWherePosted],
  );
  return (
    <WallPostEventListener bloc={bloc} onReload={restart}>
      <View style={styles.page}>
        <AnimatedAppBar scroll={scroll} title={title} />
        <LoadableList
          {...scroll.props}
          list={posts}
          version={version}
          onLoad={() => {
            // No posts are shown, because the load has failed. Retry from the start of the wall, even if the page was
            // opened to show the posts after `lastPost`.
            if (!posts.items) restart();
            else bloc.emitEvent(new WallPostEventFetch({ ...wall, lastPost: posts.items.at(-1) }));
          }}
          renderItem={renderPost}
          keyOf={({ id }, index) => String(id ?? `post ${index}`)}
          header={
            <View style={styles.order}>
              <WallpostDropdownMenus bloc={bloc} wall={wall} showFilter={false} />
            </View>
          }
          skeleton={<ShimmerReviews count={10} />}
          errorMessage={texts.failed}
          emptyView={<ErrorText message={texts.nothing} onTap={restart} />}
          contentContainerStyle={{
            ...scroll.props.contentContainerStyle,
            paddingHorizontal,
            paddingBottom: bottom + 16,
          }}
        />
        {prompt !== undefined && !posts.hasFailed && (
          <WallPostBottomBar
            offset={scroll.offset}
            label={prompt}
            disabled={posts.isLoading}
            onPress={() => void rootNavigator.push(wallRoutes.newPost, { bloc, wall })}
          />
        )}
      </View>
    </WallPostEventListener>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  order: { paddingVertical: 16 },
});
