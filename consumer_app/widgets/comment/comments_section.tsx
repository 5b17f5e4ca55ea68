import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { WallPostEventFetch } from '../../blocs/events/bloc_wall_post_event';
import type { WallPostBloc } from '../../blocs/wall_post_bloc';
import { wallRoutes } from '../../routes/wall_routes';
import type { Wall } from '../../services/wall_service';
import { brandBlue } from '../../shared/app_colors';
import { useBlocState } from '../../shared/bloc_hooks';
import { rootNavigator } from '../../shared/navigation/page_navigator';
import { commentsTexts, wallListTexts } from '../../strings/uk/community_texts';
import { ShimmerReviews } from '../shimmer/shimmer_reviews';
import { ButtonType } from '../ui_library/buttons/button_enums';
import { CustomButton } from '../ui_library/buttons/custom_button';
import { ErrorText } from '../ui_library/messages/error_text';
import { useSectionLoading } from '../ui_library/page/section_loading';
import { LoadableView } from '../ui_library/page/loadable_view';
import { Separator } from '../ui_library/rows/separator';
import { WallPostEventListener } from '../wall_posts/wall_post_event_listener';
import { WallPostWidget } from '../wall_posts/wall_post_widget';

const moreTexts = {
  activity: commentsTexts.moreActivity,
  posts: commentsTexts.morePosts,
  reviews: commentsTexts.moreReviews,
};

/** Shows the first posts of a wall inside another page. If there are more, a button opens the whole wall. */
export function CommentsSection({
  bloc,
  wall,
  title,
  prompt,
  showWherePosted = false,
  content = 'reviews',
}: {
  /** Pass this bloc to the page's `AddCommentSection`, too, so that new posts appear here. */
  bloc: WallPostBloc;
  wall: Wall;
  /** The title of the page that shows all posts. The button below the first posts opens that page. */
  title: string;
  /** The text that invites customers to post. `undefined` if they may not. */
  prompt: string | undefined;
  showWherePosted?: boolean;
  /** The word for the posts on the button that opens the whole wall, as in "View more reviews". */
  content?: keyof typeof moreTexts;
}) {
  const { urlString, wallPostType } = wall;
  // Loads the first posts, unless the bloc has already loaded them: the customer can close and reopen this section.
  useEffect(
    () => bloc.emitEvent(new WallPostEventFetch({ urlString, wallPostType })),
    [bloc, urlString, wallPostType],
  );
  useBlocState(bloc);
  const refresh = () => bloc.emitEvent(new WallPostEventFetch({ ...wall, restart: true }));
  const { hasFailed, hasMore, items } = bloc.wall.posts;
  useSectionLoading(!items && !hasFailed);
  return (
    <WallPostEventListener bloc={bloc} onReload={refresh}>
      <LoadableView
        data={items}
        hasFailed={hasFailed}
        message={wallListTexts.failed}
        onRetry={refresh}
        skeleton={
          <View style={styles.skeleton}>
            <ShimmerReviews count={5} />
          </View>
        }
      >
        {(posts) =>
          posts.length === 0 ? (
            <ErrorText message={wallListTexts.nothing} onTap={refresh} />
          ) : (
            <>
              {posts.map((post, index) => (
                <WallPostWidget
                  key={post.id ?? index}
                  post={post}
                  bloc={bloc}
                  showWherePosted={showWherePosted}
                />
              ))}
              {hasMore && (
                <>
                  <Separator />
                  <CustomButton
                    type={ButtonType.secondary}
                    color={brandBlue}
                    eventName="view_all_posts_bottom_button_tap"
                    onPressed={() =>
                      void rootNavigator.push(wallRoutes.wall, {
                        wall,
                        title,
                        prompt,
                        showWherePosted,
                        lastPost: posts.at(-1),
                      })
                    }
                  >
                    {moreTexts[content]}
                  </CustomButton>
                </>
              )}
            </>
          )
        }
      </LoadableView>
    </WallPostEventListener>
  );
}

const styles = StyleSheet.create({ skeleton: { paddingTop: 16 } });
