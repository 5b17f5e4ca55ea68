import { StyleSheet, View } from 'react-native';
import { coreRoutes } from '../../../routes/core_routes';
import { rootNavigator } from '../../../shared/navigation/page_navigator';
import { useIsTablet } from '../../../shared/theme_context';
import { communityTexts as texts } from '../../../strings/uk/community_texts';
import { AssetPicture } from '../../icons/asset_picture';
import { trackedTap } from '../../ui_library/buttons/tracked_tap';
import { CustomListTile } from '../../ui_library/rows/custom_list_tile';
import { Separator } from '../../ui_library/rows/separator';
import { TavirGridTile } from '../../ui_library/rows/tavir_grid_tile';
import { AppText } from '../../ui_library/text/app_text';
import { useHasLargeText } from '../../ui_library/text/text_room';

const entries = [
  { title: texts.groups, image: 'images/profile/groups.png', eventName: 'view_my_groups_page' },
  { title: texts.friends, image: 'images/profile/friends.png', eventName: 'view_my_friends_page' },
];

const open = () => void rootNavigator.push(coreRoutes.notAvailable, {});

/** The ways to the customer's groups and friends. */
export const CommunityEntries = () => (
  <View style={styles.entries}>{useIsTablet() ? <Rows /> : <Tiles />}</View>
);

const Rows = () =>
  entries.map(({ eventName, image, title }, index) => (
    <View key={title}>
      {index > 0 && <Separator />}
      <CustomListTile
        title={<AppText role="headlineMedium">{title}</AppText>}
        trailing={<AssetPicture path={image} height={40} />}
        eventName={eventName}
        onTap={open}
      />
    </View>
  ));

const Tiles = () => (
  <View style={[styles.tiles, useHasLargeText() && styles.column]}>
    {entries.map(({ eventName, image, title }) => (
      <View key={title} style={styles.tile}>
        <TavirGridTile
          category={{ title, image }}
          backgroundColor="white"
          textColor="black"
          bordered
          fit="contain"
          pictureStyle={styles.picture}
          onTap={trackedTap({ eventName }, open)}
        />
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  entries: { paddingTop: 16 },
  tiles: { flexDirection: 'row', gap: 16 },
  column: { flexDirection: 'column' },
  tile: { flex: 1 },
  // Towards the right, below the title.
  picture: { top: 'auto', left: 'auto', right: 8, bottom: 0, width: '65%', height: '65%' },
});
