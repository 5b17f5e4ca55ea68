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
 * A post on a wall, with the ways to its thread. Its record changes in place, so the card is rendered with each
 * state of its wall.
 */
export function WallPostWidget({
  post,
  bloc,
  showWherePosted = false,
  isOnOwnWall = false,
}: {
  post: WallPost;
  /** That of the wall that shows the post. */
  bloc: WallPostBloc;
  showWherePosted?: boolean;
  /** Of the customer, who can mark favourites there. */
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
      {/* Keys and screen readers get there by "See more", the film and the replies. */}
      <TouchOnlyPressable
        // A disabled one would disable the photos in it, too.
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
