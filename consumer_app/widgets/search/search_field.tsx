import { useMemo } from 'react';
import type { Ref } from 'react';
import { StyleSheet, TextInput } from 'react-native';
import type { TextInputInstance, TextInputProps } from 'react-native';
import { titleGrey } from '../../shared/app_colors';
import { useBlocState } from '../../shared/bloc_hooks';
import { useTheme } from '../../shared/theme_context';
import { searchTexts } from '../../strings/uk/search_texts';
import type { SearchInput } from './use_search_input';

/** The text field of the search bar. A separate component, so that typing renders only this field. */
export function SearchField({
  input,
  onChanged,
  onSubmitted,
}: {
  input: SearchInput;
  onChanged: () => void;
  onSubmitted: (text: string) => void;
}) {
  const source = useMemo(() => ({ state: input.text }), [input.text]);
  const { state: text = '' } = useBlocState(source);
  return (
    <SearchTextInput
      ref={input.field}
      value={text}
      aria-label={searchTexts.hint}
      placeholder={searchTexts.hint}
      autoCapitalize="words"
      onChangeText={(newText) => {
        input.text.publish(newText);
        onChanged();
      }}
      onSubmitEditing={() => onSubmitted(input.text.latest ?? '')}
      onFocus={input.onFieldFocus}
      onBlur={input.focusHandlers.onBlur}
    />
  );
}

/** The text input that all search fields share, without the box around it. */
export function SearchTextInput(
  props: Omit<TextInputProps, 'style' | 'ref'> & { ref?: Ref<TextInputInstance> },
) {
  const theme = useTheme();
  return (
    <TextInput
      placeholderTextColor={titleGrey}
      selectionColor={theme.colors.primary}
      keyboardAppearance="light"
      returnKeyType="search"
      enterKeyHint="search"
      autoCorrect={false}
      // Limits the text size, because the field is always one line high.
      maxFontSizeMultiplier={1.6}
      {...props}
      style={[theme.text.bodyMedium, styles.field, noOutline, { color: theme.colors.text }]}
    />
  );
}

// Browser styles that React Native's types lack. Hides the focus outline, because the box around the field shows the
// focus.
const noOutline = { outlineStyle: 'none', textOverflow: 'ellipsis' } as object;

const styles = StyleSheet.create({
  field: {
    flex: 1,
    minWidth: 0,
    minHeight: 46,
    paddingLeft: 8,
    fontSize: 14,
    lineHeight: undefined,
  },
});
