import type { ReactNode } from 'react';
import { StyleSheet, View, useWindowDimensions } from 'react-native';
import type { ViewStyle } from 'react-native';
import { useIsTablet } from '../../shared/theme_context';

/** On a phone half a card is too narrow for much larger text, so the texts move below the cover. */
export function useIsStacked(): boolean {
  const { fontScale } = useWindowDimensions();
  return !useIsTablet() && fontScale > 1.4;
}

/** Three and a half times as wide as high, and higher where the customer reads larger text. */
export function useCardShape(): ViewStyle {
  const { fontScale } = useWindowDimensions();
  return useIsStacked() ? {} : { aspectRatio: 3.5 / Math.max(1, fontScale) };
}

/** The right half of a card: texts from the top, and a row that stands on the bottom edge. */
export function CardColumn({ texts, bottomRow }: { texts: ReactNode; bottomRow: ReactNode }) {
  const isStacked = useIsStacked();
  return (
    <View style={isStacked ? styles.stack : styles.column}>
      <View style={styles.texts}>{texts}</View>
      <View>{bottomRow}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  column: { flexGrow: 1, flexShrink: 1, justifyContent: 'space-between' },
  stack: { gap: 8 },
  texts: { flexShrink: 1, gap: 4 },
});
