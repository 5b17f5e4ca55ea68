import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

/** The part of a card beside or below its picture: texts at the top, and a row at the bottom edge. */
export function CardColumn({ texts, bottomRow }: { texts: ReactNode; bottomRow: ReactNode }) {
  return (
    <View style={styles.column}>
      <View style={styles.texts}>{texts}</View>
      {bottomRow}
    </View>
  );
}

/**
 * The bottom of a card: a text on the left, and a control on the right. If they don't fit side by side, the control is
 * below the text.
 */
export const BottomRow = ({ text, control }: { text?: ReactNode; control?: ReactNode }) => (
  <View style={styles.row}>
    {text && <View style={styles.text}>{text}</View>}
    <View style={styles.control}>{control}</View>
  </View>
);

const styles = StyleSheet.create({
  column: { flexGrow: 1, justifyContent: 'space-between', gap: 4 },
  texts: { gap: 4 },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-end', columnGap: 8, rowGap: 4 },
  text: { flexGrow: 1, flexShrink: 1, flexBasis: 64 },
  control: { marginLeft: 'auto' },
});
