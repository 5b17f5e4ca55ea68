import { StyleSheet, View } from 'react-native';
import { ImageService } from '../../services/image_service';
import { argb } from '../../shared/app_colors';
import { HeaderScrim } from '../detail_page/detail_header';
import { CoverImage } from '../pictures/cover_image';

/** The picture at the top of a landing page, with a dark gradient. */
export const PromoBanner = ({ name }: { name: string }) => (
  <View style={StyleSheet.absoluteFill}>
    <CoverImage
      url={ImageService.instance().contentImage(`images/content-images/landing-pages/${name}`)}
    />
    <View style={styles.shade} />
    <HeaderScrim />
  </View>
);

const scrimColors = [0xbf000000, 0x80000000, 0x00000000].map(argb).join(', ');

const styles = StyleSheet.create({
  shade: {
    ...StyleSheet.absoluteFill,
    top: '50%',
    backgroundImage: `linear-gradient(to top, ${scrimColors})`,
    pointerEvents: 'none',
  },
});
