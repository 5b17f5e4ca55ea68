import { StyleSheet, View } from 'react-native';
import { WallPostEventToggleLikeStatus } from '../../blocs/events/bloc_wall_post_event';
import { textGrey } from '../../shared/app_colors';
import { postTexts as texts } from '../../strings/uk/wall_post_texts';
import { ButtonSize, ButtonType } from '../ui_library/buttons/button_enums';
import { CustomButton } from '../ui_library/buttons/custom_button';
import { AppText } from '../ui_library/text/app_text';
import { showWallPostMenu } from './wall_post_menu';
import type { PostInMenu } from './wall_post_menu';

/** The buttons to like a post, reply to it, or open its menu. */
export const PostButtons = ({
  onReply,
  ...menuProps
}: PostInMenu & {
  /** If not set, there is no reply button. */
  onReply?: (() => void) | undefined;
}) => (
  <View style={styles.row}>
    <PostButton
      text={menuProps.post.liked ? texts.unlike : texts.like}
      eventName="toggle_wallpost_like_status"
      onPressed={() => menuProps.bloc.emitEvent(new WallPostEventToggleLikeStatus(menuProps.post))}
    />
    {onReply && (
      <PostButton text={texts.reply} eventName="show_reply_bottom_sheet" onPressed={onReply} />
    )}
    <PostButton
      text={texts.more}
      eventName="show_more_wallpost_actions_bottom_sheet"
      onPressed={() => showWallPostMenu(menuProps)}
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
