import { StyleSheet, View } from 'react-native';
import type { TextStyle } from 'react-native';
import { AppText } from '../text/app_text';
import { NumberDisc } from './number_disc';

/** One of several numbered steps. */
export const NumberedListTile = ({
  number,
  text,
  circleSize = 40,
  numberFontSize = 20,
  textStyle,
}: {
  number: number;
  text: string;
  circleSize?: number;
  numberFontSize?: number;
  textStyle?: TextStyle;
}) => (
  <View style={styles.tile}>
    <NumberDisc
      number={number}
      size={circleSize}
      role="displayLarge"
      style={{ fontSize: numberFontSize }}
    />
    <AppText role="headlineSmall" style={[styles.text, textStyle]}>
      {text}
    </AppText>
  </View>
);

const styles = StyleSheet.create({
  tile: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  text: { flex: 1 },
});
