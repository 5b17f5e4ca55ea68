import { StyleSheet, View } from 'react-native';
import { separatorGrey } from '../../../shared/app_colors';
import { PressableSurface } from '../buttons/pressable_surface';
import { AppText } from '../text/app_text';

/** A small grey label, such as "Default" on an address. */
export function Chip({ label, onPress }: { label: string; onPress?: () => void }) {
  const text = <AppText role="labelSmall">{label}</AppText>;
  if (!onPress) return <View style={styles.chip}>{text}</View>;
  return (
    <PressableSurface role="button" onPress={onPress} slop={8} style={styles.chip}>
      {text}
    </PressableSurface>
  );
}

const styles = StyleSheet.create({
  chip: {
    paddingHorizontal: 10,
    paddingVertical: 6,
    borderRadius: 16,
    backgroundColor: separatorGrey,
  },
});
