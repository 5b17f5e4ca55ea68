import { Image, StyleSheet } from 'react-native';
import { pictures } from '../../images';
import type { PicturePath } from '../../images';
import { argb, separatorGrey } from '../../shared/app_colors';
import { useProvider } from '../../shared/provider_container';
import { networkImageAssetBundleProvider } from '../../top_level_providers';

export const loadingGraphic = 'images/loading_graphic.png';
export const greyLoadingGraphic = 'images/loading_graphic_grey.png';

/**
 * Background colours that continue the bundled pictures beyond their edges, so that the pictures fit tiles of any
 * shape.
 */
const backgroundColors: Partial<Record<PicturePath, string>> = {
  [loadingGraphic]: argb(0xfff5f5f5),
  [greyLoadingGraphic]: separatorGrey,
};

/** A bundled picture, shown while another picture loads or if it has failed. */
export function LoadingGraphic({ path }: { path: PicturePath }) {
  const assets = useProvider(networkImageAssetBundleProvider) ?? pictures;
  const backgroundColor = backgroundColors[path];
  return (
    <Image
      testID={path}
      source={assets[path].source}
      resizeMode={backgroundColor === undefined ? 'cover' : 'contain'}
      style={[styles.picture, { backgroundColor }]}
    />
  );
}

const styles = StyleSheet.create({
  picture: { position: 'absolute', inset: 0, width: '100%', height: '100%' },
});
