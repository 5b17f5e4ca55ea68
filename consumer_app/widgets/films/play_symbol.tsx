import { StyleSheet, View } from 'react-native';
import { argb } from '../../shared/app_colors';
import { AppIcon } from '../icons/app_icon';

/** A white play icon on a dark circle, to be visible on light pictures. */
export const PlaySymbol = ({ size }: { size: number }) => (
  <View style={[styles.shade, { borderRadius: size }]}>
    <AppIcon name="playArrow" size={size} color="white" />
  </View>
);

const styles = StyleSheet.create({ shade: { padding: 12, backgroundColor: argb(0x59000000) } });
