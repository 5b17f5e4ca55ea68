import { StyleSheet, View } from 'react-native';
import type { WallPostBloc } from '../../blocs/wall_post_bloc';
import { wallRoutes } from '../../routes/wall_routes';
import { ImageService } from '../../services/image_service';
import type { Wall } from '../../services/wall_service';
import { separatorGrey } from '../../shared/app_colors';
import { rootNavigator } from '../../shared/navigation/page_navigator';
import { PressableSurface } from '../ui_library/buttons/pressable_surface';
import { CircularImage } from '../ui_library/rows/circular_image';
import { AppText } from '../ui_library/text/app_text';

/** A button that opens the page for a new post. */
export const AddCommentSection = ({
  bloc,
  wall,
  prompt,
}: {
  /** The bloc that loads the wall. Also sends the new post, after which the wall is reloaded. */
  bloc: WallPostBloc;
  wall: Wall;
  prompt: string;
}) => (
  <View style={styles.row}>
    <CircularImage
      url={ImageService.instance().currentUserProfilePhoto()}
      diameter={36}
      margin={0}
    />
    <PressableSurface
      role="button"
      onPress={() => void rootNavigator.push(wallRoutes.newPost, { bloc, wall })}
      style={styles.box}
    >
      <AppText>{prompt}</AppText>
    </PressableSurface>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  box: {
    flex: 1,
    paddingHorizontal: 8,
    paddingVertical: 16,
    borderRadius: 3,
    backgroundColor: separatorGrey,
  },
});
