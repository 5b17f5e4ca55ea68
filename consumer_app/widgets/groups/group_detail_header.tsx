import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { Group } from '../../model/groups/group';
import { ImageService } from '../../services/image_service';
import { brandBlue } from '../../shared/app_colors';
import { useHorizontalPagePadding } from '../../shared/use_horizontal_page_padding';
import { CircularImage } from '../ui_library/rows/circular_image';
import { AutoSizeText } from '../ui_library/text/auto_size_text';

/** The picture and the name at the top of a group's page. */
export function GroupDetailHeader({ group }: { group: Group }) {
  const { top } = useSafeAreaInsets();
  const paddingHorizontal = useHorizontalPagePadding();
  return (
    <View style={[styles.header, { paddingTop: top, paddingHorizontal }]}>
      <CircularImage
        url={ImageService.instance().group(group.urlString ?? '')}
        diameter={64}
        margin={8}
      />
      <AutoSizeText role="headlineMedium" isTitle maxLines={2} style={styles.name}>
        {group.formattedName}
      </AutoSizeText>
    </View>
  );
}

const styles = StyleSheet.create({
  header: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: brandBlue,
  },
  name: { color: 'white', textAlign: 'center' },
});
