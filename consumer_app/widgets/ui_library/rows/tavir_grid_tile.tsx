import { Image, StyleSheet, View } from 'react-native';
import type { ImageProps, ImageStyle, StyleProp } from 'react-native';
import { pictures } from '../../../images';
import { searchPictures } from '../../../images/search_pictures';
import type { Category } from '../../../model/search/category';
import { separatorGrey } from '../../../shared/app_colors';
import { useIsTablet } from '../../../shared/theme_context';
import { PressableSurface } from '../buttons/pressable_surface';
import { AppText } from '../text/app_text';

/** A picture with a title on it, for a grid. */
export function TavirGridTile({
  category,
  onTap,
  backgroundColor,
  textColor,
  imagePath = category.image,
  fit = 'cover',
  bordered = false,
  pictureStyle,
}: {
  category: Pick<Category, 'image' | 'title'>;
  onTap: () => void;
  backgroundColor: string | undefined;
  textColor: string;
  imagePath?: string;
  fit?: ImageProps['resizeMode'];
  bordered?: boolean;
  /** For a picture that leaves room for the title. */
  pictureStyle?: StyleProp<ImageStyle>;
}) {
  const isTablet = useIsTablet();
  const picture = searchPictures[imagePath] ?? pictures[imagePath];
  return (
    <PressableSurface
      role="link"
      onPress={onTap}
      style={[styles.tile, { backgroundColor }, bordered && styles.border]}
    >
      {picture && (
        <Image
          source={picture.source}
          resizeMode={fit}
          aria-hidden
          style={[styles.picture, pictureStyle]}
        />
      )}
      <View style={styles.title}>
        <AppText role="headlineMedium" style={{ color: textColor, fontSize: isTablet ? 18 : 16 }}>
          {category.title}
        </AppText>
      </View>
    </PressableSurface>
  );
}

const styles = StyleSheet.create({
  tile: { aspectRatio: 1.6, borderRadius: 3, overflow: 'hidden' },
  border: { borderWidth: 1, borderColor: separatorGrey },
  picture: { position: 'absolute', inset: 0, width: '100%', height: '100%' },
  title: { padding: 8 },
});
