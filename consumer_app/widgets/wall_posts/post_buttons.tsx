import { StyleSheet, View } from 'react-native';
import { WallPostEventToggleLikeStatus } from '../../blocs/events/bloc_wall_post_event';
import type { WallPostBloc } from '../../blocs/wall_post_bloc';
import type { WallPost } from '../../model/wall_posts/wall_post';
import { coreRoutes } from '../../routes/core_routes';
import { textGrey } from '../../shared/app_colors';
import { rootNavigator } from '../../shared/navigation/page_navigator';
import { postTexts as texts } from '../../strings/uk/wall_post_texts';
import { ButtonSize, ButtonType } from '../ui_library/buttons/button_enums';
import { CustomButton } from '../ui_library/buttons/custom_button';
import { AppText } from '../ui_library/text/app_text';

/** What the customer can do about a post. */
export const PostButtons = ({
  post,
  bloc,
  onReply,
}: {
  post: WallPost;
  bloc: WallPostBloc;
  /** Without it there is no way to reply. */
  onReply?: (() => void) | undefined;
}) => (
  <View style={styles.row}>
    <PostButton
      text={post.liked ? texts.unlike : texts.like}
      eventName="toggle_wallpost_like_status"
      onPressed={() => bloc.emitEvent(new WallPostEventToggleLikeStatus(post))}
    />
    {onReply && (
      <PostButton text={texts.reply} eventName="show_reply_bottom_sheet" onPressed={onReply} />
    )}
    <PostButton
      text={texts.more}
      eventName="show_more_wallpost_actions_bottom_sheet"
      onPressed={() => void rootNavigator.push(coreRoutes.notAvailable, {})}
    />
  </View>
);

const PostButton = ({
  text,
  ...button
}: {
  text: string;
  eventName: string;
  onPressed: () => void;
}) => (
  <CustomButton
    type={ButtonType.secondary}
    size={ButtonSize.small}
    color={textGrey}
    style={styles.button}
    {...button}
  >
    <AppText role="labelLarge" allowFontScaling={false} numberOfLines={1} style={styles.label}>
      {text}
    </AppText>
  </CustomButton>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8 },
  button: { flex: 1, minWidth: 0, height: 35, minHeight: 35, paddingHorizontal: 4 },
  label: { color: textGrey },
});
