import { StyleSheet, View } from 'react-native';
import type { TextStyle } from 'react-native';
import type { TextRole } from '../../../app_theme_data';
import { brandBlue } from '../../../shared/app_colors';
import { AppText } from '../text/app_text';

/** The number of a point, which grows with the text size. */
export const NumberDisc = ({
  number,
  size,
  role,
  style,
}: {
  number: number;
  size: number;
  role: TextRole;
  style?: TextStyle;
}) => (
  <View style={[styles.disc, { minWidth: size, minHeight: size }]}>
    <AppText role={role} style={[styles.number, style]}>
      {number}
    </AppText>
  </View>
);

const styles = StyleSheet.create({
  disc: {
    alignItems: 'center',
    justifyContent: 'center',
    aspectRatio: 1,
    borderRadius: 100,
    backgroundColor: brandBlue,
  },
  number: { color: 'white' },
});
