import { StyleSheet, View } from 'react-native';
import type { WallPostBloc } from '../../blocs/wall_post_bloc';
import type { WallPost } from '../../model/wall_posts/wall_post';
import { WallPoster } from '../comment/wall_poster';
import { LinkedText } from '../linkify/linkify_text';
import { PostButtons } from './post_buttons';
import { postText } from './post_text';

/** One post, on whatever wall it stands. Its record changes in place, so it is rendered with each state. */
export function WallPostWidget({
  post,
  bloc,
  showWherePosted = false,
}: {
  post: WallPost;
  /** That of the wall that shows the post. */
  bloc: WallPostBloc;
  showWherePosted?: boolean;
}) {
  const { opening, whole } = postText(post);
  return (
    <View style={styles.card}>
      <WallPoster poster={post} post={post} showDate showWherePosted={showWherePosted} />
      <LinkedText elements={opening ?? whole} />
      <PostButtons post={post} bloc={bloc} />
    </View>
  );
}

const styles = StyleSheet.create({ card: { gap: 16, paddingVertical: 16 } });
