import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { separatorGrey } from '../../../shared/app_colors';
import { useTheme } from '../../../shared/theme_context';
import { PressableSurface } from '../buttons/pressable_surface';
import { NarrowTextBounds, useTextBounds } from '../text/text_bounds';
import { TextOrView } from '../text/text_or_view';

/** One option of a `RadioGroup`. The whole row reacts to taps, not only its radio button. */
export function RadioRow<T>({
  label,
  labelWidget,
  tag,
  value,
  groupValue,
  onChanged,
}: {
  label?: string;
  labelWidget?: ReactNode;
  tag?: ReactNode;
  value: T;
  groupValue?: T | undefined;
  onChanged: (value: T) => void;
}) {
  const { colors } = useTheme();
  // The share of the row's width that the label takes up. Larger text needs a larger share, while the radio button
  // keeps its size.
  const labelShare = 1 - 0.25 / useTextBounds().textScale;
  const isSelected = value === groupValue;
  const color = isSelected ? colors.indicator : separatorGrey;
  return (
    <PressableSurface
      role="radio"
      aria-checked={isSelected}
      onPress={() => onChanged(value)}
      style={styles.row}
    >
      <View style={[styles.label, { flex: labelShare }]}>
        <NarrowTextBounds share={labelShare} margins={gap}>
          <TextOrView>{labelWidget ?? label}</TextOrView>
          {tag}
        </NarrowTextBounds>
      </View>
      <View style={[styles.end, { flex: 1 - labelShare }]}>
        <View style={[styles.button, { borderColor: color }]}>
          {isSelected && <View style={[styles.dot, { backgroundColor: color }]} />}
        </View>
      </View>
    </PressableSurface>
  );
}

const gap = 8;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', alignSelf: 'stretch', minHeight: 48, gap },
  label: { gap },
  end: { alignItems: 'center' },
  button: {
    width: 20,
    height: 20,
    borderRadius: 10,
    borderWidth: 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  dot: { width: 10, height: 10, borderRadius: 5 },
});
