import { useContext } from 'react';
import { StyleSheet } from 'react-native';
import type { TextProps } from 'react-native';
import type { TextRole } from '../../../app_theme_data';
import { useTheme } from '../../../shared/theme_context';
import type { HeadingProps } from './heading';
import { SurroundingStyle } from './surrounding_style';

export interface AutoSizeTextProps extends HeadingProps, Omit<TextProps, 'role' | 'numberOfLines'> {
  /** Without one, a text in a button looks as the button's own label. */
  role?: TextRole;
  maxLines?: number;
  minFontSize?: number;
}

/** How an auto-sized text looks where it has all the space it needs. */
export function useFullSize({ role, style }: AutoSizeTextProps) {
  const theme = useTheme();
  const surrounding = useContext(SurroundingStyle)?.text;
  const look = [
    role === undefined ? (surrounding ?? theme.text.bodyMedium) : theme.text[role],
    style,
  ];
  const { fontSize = 16, lineHeight } = StyleSheet.flatten(look) ?? {};
  const lineHeightFactor = lineHeight === undefined ? undefined : lineHeight / fontSize;
  return { look, fontSize, lineHeightFactor };
}
