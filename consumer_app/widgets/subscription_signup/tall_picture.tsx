import { View } from 'react-native';
import { CoverImage } from '../pictures/cover_image';

/** A picture in portrait format, to show beside texts. */
export const TallPicture = ({ url, height }: { url: string; height: number }) => (
  <View style={{ height, width: (height * 2) / 3, borderRadius: 8, overflow: 'hidden' }}>
    <CoverImage url={url} />
  </View>
);
