import { StyleSheet, View } from 'react-native';
import { disabledGrey, separatorGrey } from '../../shared/app_colors';
import { fonts } from '../../app_theme_data';
import { ImageService } from '../../services/image_service';
import { AppIcon } from '../icons/app_icon';
import { CoverImage } from '../pictures/cover_image';
import { AppText } from '../ui_library/text/app_text';
import { NarrowTextBounds } from '../ui_library/text/text_bounds';
import { PressableSurface } from '../ui_library/buttons/pressable_surface';

const chevronSize = 30;
const titleShare = 3 / 4;
const gaps = { picture: 8, title: 16 };
const nonTextWidth = gaps.picture + gaps.title + chevronSize;

/** A row for a search suggestion, or for a wine that was found by scanning its label. */
export function SuggestionResult({
  title,
  url,
  itemType,
  onTap,
}: {
  title: string | undefined;
  url: string;
  itemType?: string | undefined;
  onTap: () => void;
}) {
  return (
    <PressableSurface role="link" onPress={onTap} style={styles.row}>
      <View style={styles.picture}>
        <CoverImage url={pictureOf(itemType, url)} />
      </View>
      <View style={styles.title}>
        <NarrowTextBounds share={titleShare} margins={titleShare * nonTextWidth}>
          <AppText role="titleSmall" style={{ fontFamily: fonts.roboto }}>
            {title}
          </AppText>
        </NarrowTextBounds>
      </View>
      <AppIcon name="chevronRight" size={chevronSize} color={disabledGrey} />
    </PressableSurface>
  );
}

function pictureOf(itemType: string | undefined, url: string): string {
  const images = ImageService.instance();
  switch (itemType) {
    case 'case':
      return images.caseHeadline(url);
    case 'group':
      return images.group(url);
    case 'winemaker':
      return images.winemakerHeadline(url);
    default:
      return images.productHeadline(url);
  }
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  picture: {
    flex: 1,
    aspectRatio: 16 / 9,
    marginRight: gaps.picture,
    borderRadius: 3,
    overflow: 'hidden',
    backgroundColor: separatorGrey,
  },
  title: { flex: 3, marginRight: gaps.title },
});
