import { StyleSheet, TextInput, useWindowDimensions } from 'react-native';
import type { StyleProp, TextInputProps, TextStyle } from 'react-native';
import { textGrey } from '../../shared/app_colors';
import { useIsTablet, useTheme } from '../../shared/theme_context';

/** Where the customer writes to others. It has no frame, and scrolls what it has no room for. */
export function WritingField({
  mostLines,
  style,
  ...input
}: Omit<TextInputProps, 'style'> & {
  /** It grows with its text from one line to so many. Without them it is as high as its style says. */
  mostLines?: number;
  style?: StyleProp<TextStyle>;
}) {
  const { colors, text } = useTheme();
  const { fontScale } = useWindowDimensions();
  const fontSize = useIsTablet() ? 17 : 15;
  const lineHeight = fontSize * 1.1;
  const heightOf = (lines: number) => lines * lineHeight * fontScale + 2 * padding;
  return (
    <TextInput
      multiline
      submitBehavior="newline"
      autoCapitalize="sentences"
      autoCorrect
      spellCheck
      keyboardAppearance="light"
      placeholderTextColor={textGrey}
      selectionColor={colors.primary}
      aria-label={input.placeholder}
      {...input}
      style={[
        text.bodyMedium,
        styles.field,
        { color: colors.text, fontSize, lineHeight },
        mostLines !== undefined && { minHeight: heightOf(1), maxHeight: heightOf(mostLines) },
        style,
      ]}
    />
  );
}

const padding = 12;

const styles = StyleSheet.create({
  field: {
    paddingVertical: padding,
    paddingHorizontal: 0,
    textAlignVertical: 'top',
    // In browsers. Phones draw no such line, and always grow with the text.
    ...({ outlineStyle: 'none', fieldSizing: 'content' } as object),
  },
});
