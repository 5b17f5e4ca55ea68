import { StyleSheet, View } from 'react-native';
import type { TextStyle } from 'react-native';
import type { TextRole } from '../../../app_theme_data';
import { brandBlue } from '../../../shared/app_colors';
import { AppText } from '../text/app_text';
import { useTextBounds } from '../text/text_bounds';

/** A number on a disc. The disc grows with the customer's text size. */
export function NumberDisc({
  number,
  size,
  role,
  style,
}: {
  number: number;
  size: number;
  role: TextRole;
  style?: TextStyle;
}) {
  const diameter = size * useTextBounds().textScale;
  return (
    <View style={[styles.disc, { width: diameter, height: diameter }]}>
      <AppText role={role} style={[styles.number, style]}>
        {number}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  disc: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 100,
    backgroundColor: brandBlue,
  },
  number: { color: 'white' },
});
