import { useContext } from 'react';
import { StyleSheet } from 'react-native';
import type { TextProps } from 'react-native';
import type { TextRole } from '../../../app_theme_data';
import { useTheme } from '../../../shared/theme_context';
import type { HeadingProps } from './heading';
import { SurroundingStyle } from './surrounding_style';
import { useTextStyle, useTextBounds } from './text_bounds';

export interface AutoSizeTextProps extends HeadingProps, Omit<TextProps, 'role' | 'numberOfLines'> {
  /**
   * Selects one of the theme's text styles. If not set, the text inherits the style of the button around it. Outside of
   * buttons, the default is `bodyMedium`.
   */
  role?: TextRole;
  maxLines?: number;
  /**
   * The smallest font size to which the text may shrink, as drawn on the screen. The customer's text size doesn't
   * increase it.
   */
  minFontSize?: number;
}

/** Returns the style of a text before it shrinks, and the smallest font size to which it may shrink. */
export function useFullSize(props: AutoSizeTextProps) {
  const { allowFontScaling = true, minFontSize = 12, role, style } = props;
  const theme = useTheme();
  const surrounding = useContext(SurroundingStyle)?.text;
  const { textScale } = useTextBounds();
  const roleStyle = role === undefined ? (surrounding ?? theme.text.bodyMedium) : theme.text[role];
  const textStyle = useTextStyle([{ color: theme.colors.text }, roleStyle, style], props);
  const { fontSize = 16, lineHeight } = StyleSheet.flatten(textStyle) ?? {};
  return {
    textStyle,
    fontSize,
    minSize: Math.min(fontSize, minFontSize / (allowFontScaling ? textScale : 1)),
    lineHeightFactor: lineHeight === undefined ? undefined : lineHeight / fontSize,
  };
}
