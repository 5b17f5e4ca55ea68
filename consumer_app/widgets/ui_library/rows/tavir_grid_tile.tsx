import { Image, StyleSheet, View } from 'react-native';
import type { ImageProps, ImageStyle, StyleProp } from 'react-native';
import type { Picture } from '../../../images';
import { separatorGrey } from '../../../shared/app_colors';
import { useIsTablet } from '../../../shared/theme_context';
import { PressableSurface } from '../buttons/pressable_surface';
import { AppText } from '../text/app_text';

/** A tile of a grid, with its title on top of a picture. */
export function TavirGridTile({
  title,
  picture,
  onTap,
  backgroundColor,
  textColor,
  fit = 'cover',
  bordered = false,
  pictureStyle,
}: {
  title: string;
  picture: Picture;
  onTap: () => void;
  backgroundColor: string | undefined;
  textColor: string;
  fit?: ImageProps['resizeMode'];
  bordered?: boolean;
  /** Overrides the position and size of the picture, for example to leave space for the title. */
  pictureStyle?: StyleProp<ImageStyle>;
}) {
  const isTablet = useIsTablet();
  return (
    <PressableSurface
      role="link"
      onPress={onTap}
      style={[styles.tile, { backgroundColor }, bordered && styles.border]}
    >
      <Image
        source={picture.source}
        resizeMode={fit}
        aria-hidden
        style={[styles.picture, pictureStyle]}
      />
      <View style={styles.title}>
        <AppText role="headlineMedium" style={{ color: textColor, fontSize: isTablet ? 18 : 16 }}>
          {title}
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
