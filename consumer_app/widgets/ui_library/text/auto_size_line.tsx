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
  labelSuffix,
  amount = '',
  role = 'bodyMedium',
  style,
  minFontSize = 12,
}: {
  label: string;
  /** Shown after the label. */
  labelSuffix?: ReactNode;
  amount?: string;
  role?: TextRole;
  style?: TextStyle;
  minFontSize?: number;
}) {
  const theme = useTheme();
  const { textScale } = useTextBounds();
  const mayWrap = useHasLargeText();
  const designedStyle = [
    { color: theme.colors.text },
    theme.text[role],
    { lineHeight: undefined },
    style,
  ];
  const textStyle =
    StyleSheet.flatten(useTextStyle(designedStyle, { children: `${label} ${amount}` })) ?? {};
  const { fontSize = 16 } = textStyle;
  const [width, setWidth] = useState(Infinity);
  const [suffixWidth, setSuffixWidth] = useState(0);
  const [labelWidth, setLabelWidth] = useState(0);
  const [amountWidth, setAmountWidth] = useState(0);

  const scale = (width - gap - suffixWidth) / (labelWidth + amountWidth);
  const fittingSize = Math.max(minFontSize, Math.floor(fontSize * textScale * scale)) / textScale;
  const size = useGroupSize(mayWrap ? fontSize : Math.min(fontSize, fittingSize));
  const lineProps = { numberOfLines: mayWrap ? undefined : 1 };
  return (
    <View
      style={[styles.line, mayWrap && styles.wrapping]}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
    >
      <WidthProbe text={label} style={textStyle} onWidth={setLabelWidth} />
      <WidthProbe text={amount} style={textStyle} onWidth={setAmountWidth} />
      <Text {...lineProps} style={[textStyle, styles.label, { fontSize: size }]}>
        {label}
      </Text>
      {labelSuffix !== undefined && (
        <View
          style={styles.suffix}
          onLayout={({ nativeEvent }) => setSuffixWidth(nativeEvent.layout.width + gap)}
        >
          {labelSuffix}
        </View>
      )}
      {amount !== '' && (
        <Text {...lineProps} style={[textStyle, styles.amount, { fontSize: size }]}>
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
  suffix: { marginLeft: gap },
  amount: { flexGrow: 1, marginLeft: gap, textAlign: 'right' },
});
