import { StyleSheet, View } from 'react-native';
import type { WallPostBloc } from '../../../blocs/wall_post_bloc';
import type { Wall } from '../../../services/wall_service';
import { communityTexts as texts } from '../../../strings/uk/community_texts';
import { AddCommentSection } from '../../comment/add_comment_section';
import { Separator } from '../../ui_library/rows/separator';
import { AppText } from '../../ui_library/text/app_text';
import { WallpostDropdownMenus } from '../../wall_posts/wallpost_dropdown_menus';
import { CommunityEntries } from './community_entries';

/** The content above the posts: groups and friends, the button for a new post, the sort order and the filter. */
export const CommunityHeader = ({ bloc, wall }: { bloc: WallPostBloc; wall: Wall }) => (
  <View>
    <CommunityEntries />
    <AppText role="displayLarge" isHeading style={styles.title}>
      {texts.wall}
    </AppText>
    <View style={styles.controls}>
      <AddCommentSection bloc={bloc} wall={wall} prompt={texts.prompt} />
      <WallpostDropdownMenus bloc={bloc} wall={wall} showFilter />
    </View>
    <Separator />
  </View>
);

const styles = StyleSheet.create({
  title: { marginTop: 24, marginBottom: 16 },
  controls: { gap: 8 },
});
