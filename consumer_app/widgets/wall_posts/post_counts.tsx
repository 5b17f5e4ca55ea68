import { StyleSheet, View } from 'react-native';
import type { WallPost } from '../../model/wall_posts/wall_post';
import { brandBlue, iconGrey } from '../../shared/app_colors';
import { postTexts as texts } from '../../strings/uk/wall_post_texts';
import { AppIcon } from '../icons/app_icon';
import { useNavigator } from '../navigation/page_context';
import { PressableSurface } from '../ui_library/buttons/pressable_surface';
import { AppText } from '../ui_library/text/app_text';
import { showWallPostLikers } from './wall_post_likers';

const flags = [
  { flag: 'favourite', icon: 'favouriteOn', label: texts.favourite },
  { flag: 'pinned', icon: 'pinned', label: texts.pinned },
  { flag: 'unsubscribed', icon: 'unsubscribed', label: texts.unsubscribed },
] as const;

/** The numbers of likes and replies. Icons show whether the post is a favourite, pinned, or muted. */
export function PostCounts({
  post,
  onShowReplies,
}: {
  post: WallPost;
  /** If not set, the number of replies is hidden. A thread doesn't need this number, because it shows the replies. */
  onShowReplies?: (() => void) | undefined;
}) {
  const navigator = useNavigator();
  return (
    <View style={styles.row}>
      <View style={styles.counts}>
        <Count
          count={post.likes}
          words={texts.likes}
          onTap={() => showWallPostLikers(post, navigator)}
        />
        {onShowReplies && (
          <Count count={post.replyCount} words={texts.replies} onTap={onShowReplies} />
        )}
      </View>
      {flags.map(
        ({ icon, label, flag }) =>
          post[flag] && <AppIcon key={flag} name={icon} size={20} color="black" label={label} />,
      )}
    </View>
  );
}

function Count({
  count = 0,
  words,
  onTap,
}: {
  count: number | undefined;
  words: { one: string; many: string };
  onTap: () => void;
}) {
  const text = `${count} ${count === 1 ? words.one : words.many}`;
  if (count < 1)
    return (
      <AppText role="titleSmall" style={{ color: iconGrey }}>
        {text}
      </AppText>
    );
  return (
    <PressableSurface role="button" onPress={onTap} slop={12}>
      <AppText role="titleSmall" style={{ color: brandBlue }}>
        {text}
      </AppText>
    </PressableSurface>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  counts: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', columnGap: 16, rowGap: 8 },
});
