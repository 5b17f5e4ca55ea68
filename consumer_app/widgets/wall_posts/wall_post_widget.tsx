import { StyleSheet, View } from 'react-native';
import type { WallPostBloc } from '../../blocs/wall_post_bloc';
import type { WallPost } from '../../model/wall_posts/wall_post';
import { wallRoutes } from '../../routes/wall_routes';
import { rootNavigator } from '../../shared/navigation/page_navigator';
import { WallPoster } from '../comment/wall_poster';
import { TouchOnlyPressable } from '../ui_library/buttons/touch_only_pressable';
import { LongText } from './long_text';
import { PostButtons } from './post_buttons';
import { PostCounts } from './post_counts';
import { FilmStill } from './post_film';
import { PostExtras } from './post_extras';
import { postText } from './post_text';

/**
 * A post on a wall. A tap opens its thread if the post has replies, a film or a long text. The bloc changes the `post`
 * object in place, so the list must render this component again after each state of the bloc.
 */
export function WallPostWidget({
  post,
  bloc,
  showWherePosted = false,
  isOnOwnWall = false,
}: {
  post: WallPost;
  bloc: WallPostBloc;
  showWherePosted?: boolean;
  /** True on the customer's own wall, where they can mark favourites. */
  isOnOwnWall?: boolean;
}) {
  const text = postText(post);
  const { id = 0, videoMedia } = post;
  const openThread = (options: { autoPlayVideo?: boolean; isReplying?: boolean } = {}) =>
    void rootNavigator.push(wallRoutes.replies, { postId: id, post, bloc, ...options });
  const hasMore =
    Boolean(post.replyCount) || videoMedia !== undefined || text.opening !== undefined;
  return (
    <View style={styles.card}>
      {/* Only for touch. Keyboards and screen readers open the thread with "See more", the film or the reply count. */}
      <TouchOnlyPressable
        onPress={hasMore ? () => openThread() : undefined}
        style={[styles.content, !hasMore && styles.still]}
      >
        <WallPoster poster={post} post={post} showDate showWherePosted={showWherePosted} />
        <LongText text={text} onSeeMore={() => openThread()} />
        <PostExtras post={post} />
        {videoMedia && (
          <FilmStill film={videoMedia} onPlay={() => openThread({ autoPlayVideo: true })} />
        )}
        <PostCounts post={post} onShowReplies={() => openThread()} />
      </TouchOnlyPressable>
      <PostButtons
        post={post}
        bloc={bloc}
        isOnOwnWall={isOnOwnWall}
        onReply={() => openThread({ isReplying: true })}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: 16, paddingVertical: 16 },
  content: { gap: 16 },
  still: { cursor: 'auto' },
});
