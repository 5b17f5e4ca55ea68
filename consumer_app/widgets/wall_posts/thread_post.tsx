import { StyleSheet, View } from 'react-native';
import type { WallPostBloc } from '../../blocs/wall_post_bloc';
import type { WallMedia } from '../../model/wall_posts/wall_media';
import type { WallPost } from '../../model/wall_posts/wall_post';
import { WallService } from '../../services/wall_service';
import { WallPoster } from '../comment/wall_poster';
import { EmbedVideoPlayer } from '../films/embed_video_player';
import { LinkedText } from '../linkify/linkify_text';
import { LongText } from './long_text';
import { PostButtons } from './post_buttons';
import { PostCounts } from './post_counts';
import { PostExtras } from './post_extras';
import { UnreadyFilm } from './post_film';
import { postText } from './post_text';

/**
 * A post on the page of its thread: the first post, or a reply. Has no reply button, because the page has a field for
 * replies.
 */
export const ThreadPost = ({
  post,
  bloc,
  parentPost,
  autoPlayVideo = false,
}: {
  post: WallPost;
  bloc: WallPostBloc;
  /** The first post of the thread, if `post` is a reply. */
  parentPost?: WallPost | undefined;
  autoPlayVideo?: boolean;
}) => (
  <View style={styles.post}>
    <WallPoster poster={post} post={post} showDate showWherePosted={!parentPost} />
    {parentPost ? (
      // The list reuses this component for other replies. The key resets the component, so that each reply is collapsed
      // at first.
      <LongText key={post.id} text={postText(post)} />
    ) : (
      <LinkedText elements={postText(post).whole} />
    )}
    <PostExtras post={post} />
    {post.videoMedia && <PostFilm film={post.videoMedia} autoPlay={autoPlayVideo} />}
    <PostCounts post={post} />
    <PostButtons post={post} bloc={bloc} parentPost={parentPost} />
  </View>
);

function PostFilm({ film, autoPlay }: { film: WallMedia; autoPlay: boolean }) {
  const url = film.getVideoMediaUrl(WallService.instance().kVideoPath);
  if (url === undefined) return <UnreadyFilm film={film} />;
  return (
    <View style={styles.film}>
      <EmbedVideoPlayer url={url} autoPlay={autoPlay} />
    </View>
  );
}

const styles = StyleSheet.create({
  post: { gap: 16, paddingVertical: 16 },
  film: { height: 200, backgroundColor: 'black' },
});
