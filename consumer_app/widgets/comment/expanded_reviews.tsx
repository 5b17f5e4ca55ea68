import { StyleSheet, View } from 'react-native';
import { WallPostBloc } from '../../blocs/wall_post_bloc';
import { WallPostType } from '../../model/wall_posts/wall_post_type';
import { FormatService } from '../../services/format_service';
import { useOwnedBloc } from '../../shared/bloc_hooks';
import { commentsTexts } from '../../strings/uk/community_texts';
import { fill } from '../../strings_config';
import { Separator } from '../ui_library/rows/separator';
import { AddCommentSection } from './add_comment_section';
import { CommentsSection } from './comments_section';

/** The wall of a customer, on the page that others see of them. */
export function ExpandedReviews({ urlString, name }: { urlString: string; name: string }) {
  const bloc = useOwnedBloc(() => new WallPostBloc());
  const wall = { wallPostType: WallPostType.customer, urlString };
  const user = FormatService.instance().userFirstName(name);
  return (
    <View style={styles.wall}>
      <AddCommentSection
        bloc={bloc}
        wall={wall}
        prompt={fill(commentsTexts.promptForCustomer, { user })}
      />
      <View>
        <Separator spacingMultiplier={0} />
        <CommentsSection bloc={bloc} wall={wall} showWherePosted shows="posts" />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ wall: { gap: 8, paddingTop: 8 } });
