import { useState } from 'react';
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { TextStyle } from 'react-native';
import type { TextRole } from '../../../app_theme_data';
import { useTheme } from '../../../shared/theme_context';
import { useGroupSize } from './auto_size_group';
import { useHasLargeText, useTextStyle, useTextBounds } from './text_bounds';
import { WidthProbe } from './width_probe';

const gap = 4;

/**
 * A label and an amount at both ends of one line, which shrink until they fit. With large text, they wrap instead. All
 * lines of an `AutoSizeGroup` have the same font size.
 */
export function AutoSizeLine({
  label,
  aside,
  amount = '',
  role = 'bodyMedium',
  style,
  minFontSize = 12,
}: {
  label: string;
  /** Shown after the label. */
  aside?: ReactNode;
  amount?: string;
  role?: TextRole;
  style?: TextStyle;
  minFontSize?: number;
}) {
  const theme = useTheme();
  const { textScale } = useTextBounds();
  const mayWrap = useHasLargeText();
  const full = [{ color: theme.colors.text }, theme.text[role], { lineHeight: undefined }, style];
  const look = StyleSheet.flatten(useTextStyle(full, { children: `${label} ${amount}` })) ?? {};
  const { fontSize = 16 } = look;
  const [width, setWidth] = useState(Infinity);
  const [asideWidth, setAsideWidth] = useState(0);
  const [labelWidth, setLabelWidth] = useState(0);
  const [amountWidth, setAmountWidth] = useState(0);

  const share = (width - gap - asideWidth) / (labelWidth + amountWidth);
  const fitting = Math.max(minFontSize, Math.floor(fontSize * textScale * share)) / textScale;
  const size = useGroupSize(mayWrap ? fontSize : Math.min(fontSize, fitting));
  const shared = { numberOfLines: mayWrap ? undefined : 1 };
  return (
    <View
      style={[styles.line, mayWrap && styles.wrapping]}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
    >
      <WidthProbe text={label} style={look} onWidth={setLabelWidth} />
      <WidthProbe text={amount} style={look} onWidth={setAmountWidth} />
      <Text {...shared} style={[look, styles.label, { fontSize: size }]}>
        {label}
      </Text>
      {aside !== undefined && (
        <View
          style={styles.aside}
          onLayout={({ nativeEvent }) => setAsideWidth(nativeEvent.layout.width + gap)}
        >
          {aside}
        </View>
      )}
      {amount !== '' && (
        <Text {...shared} style={[look, styles.amount, { fontSize: size }]}>
          {amount}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center' },
  wrapping: { flexWrap: 'wrap' },
  label: { flexShrink: 1 },
  aside: { marginLeft: gap },
  amount: { flexGrow: 1, marginLeft: gap, textAlign: 'right' },
});
