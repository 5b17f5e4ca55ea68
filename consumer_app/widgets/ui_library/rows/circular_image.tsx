import { View } from 'react-native';
import { argb } from '../../../shared/app_colors';
import { CoverImage } from '../../pictures/cover_image';
import type { CoverFit } from '../../pictures/picture_fit';

export const CircularImage = ({
  url,
  diameter,
  margin = 16,
  fit,
}: {
  url: string;
  diameter: number;
  /** The space above and below the picture. */
  margin?: number;
  fit?: CoverFit;
}) => (
  <View
    style={{
      width: diameter,
      height: diameter,
      marginVertical: margin,
      borderRadius: diameter / 2,
      backgroundColor: 'white',
      boxShadow: `0px 0px 1.5px ${argb(0x80000000)}`,
    }}
  >
    <View style={{ borderRadius: diameter / 2, overflow: 'hidden' }}>
      <CoverImage url={url} width={diameter} height={diameter} fit={fit} />
    </View>
  </View>
);
