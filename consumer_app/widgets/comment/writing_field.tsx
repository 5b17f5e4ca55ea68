import { StyleSheet, TextInput, useWindowDimensions } from 'react-native';
import type { StyleProp, TextInputProps, TextStyle } from 'react-native';
import { textGrey } from '../../shared/app_colors';
import { useIsTablet, useTheme } from '../../shared/theme_context';

/** A text field without a frame, for posts and replies. Scrolls if the text is too long. */
export function WritingField({
  maxLines,
  style,
  ...input
}: Omit<TextInputProps, 'style'> & {
  /** The field grows with its text up to this number of lines. If omitted, its height is set by `style`. */
  maxLines?: number;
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
        maxLines !== undefined && { minHeight: heightOf(1), maxHeight: heightOf(maxLines) },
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
    // For browsers only: removes the focus outline, and lets the field grow with its text, as on phones.
    ...({ outlineStyle: 'none', fieldSizing: 'content' } as object),
  },
});
