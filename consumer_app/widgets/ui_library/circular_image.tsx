import { Image } from 'expo-image';
import { View } from 'react-native';
import { pictureSource } from '../../services/picture_source';
import { argb } from '../../shared/app_colors';

/** A round picture on a white disc. */
export const CircularImage = ({ url, diameter }: { url: string; diameter: number }) => (
  <View
    style={{
      width: diameter,
      height: diameter,
      marginVertical: 16,
      borderRadius: diameter / 2,
      backgroundColor: 'white',
      boxShadow: `0px 0px 1.5px ${argb(0x80000000)}`,
    }}
  >
    <Image
      source={pictureSource(url)}
      contentFit="cover"
      style={{ width: diameter, height: diameter, borderRadius: diameter / 2 }}
    />
  </View>
);
