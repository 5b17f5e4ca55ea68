import { useState } from 'react';
import type { ReactNode, Ref } from 'react';
import { StyleSheet, TextInput, View, useWindowDimensions } from 'react-native';
import type { TextInputInstance, TextInputProps } from 'react-native';
import { textGrey } from '../../../shared/app_colors';
import { useTheme } from '../../../shared/theme_context';
import { FieldError } from './field_error';

export interface FieldDecoration {
  /** The line around the field while it does not have the focus. */
  borderColor?: string;
}

export interface AppTextFieldProps extends Omit<TextInputProps, 'ref' | 'style' | 'value'> {
  ref?: Ref<TextInputInstance> | undefined;
  value: string;
  onChangeText: (text: string) => void;
  decoration?: FieldDecoration | undefined;
  suffix?: ReactNode;
  error?: string | undefined;
  /** For longer texts: how many lines there is room for. */
  lines?: number;
  /** The size of its letters. Each line is as high as it says, so that all of them fit. */
  lineStyle?: { fontSize: number; lineHeight: number };
  /** Whether what it holds is right, for fields that show so. */
  isRight?: boolean | undefined;
}

/** The theme's text field. Its error, if any, stands below it. */
export function AppTextField({
  decoration,
  suffix,
  error,
  lines,
  lineStyle = usualLine,
  isRight: _isRight,
  onFocus,
  onBlur,
  ...input
}: AppTextFieldProps) {
  const theme = useTheme();
  const { field, colors } = theme;
  const { fontScale } = useWindowDimensions();
  const [hasFocus, setHasFocus] = useState(false);
  const hasError = error !== undefined;
  const restingColor = hasError ? colors.error : (decoration?.borderColor ?? field.borderColor);
  const borderColor = hasFocus ? field.focusedBorderColor : restingColor;

  return (
    <View style={styles.column}>
      <View
        style={[
          styles.box,
          {
            borderColor,
            borderWidth: field.borderWidth,
            borderRadius: field.radius,
            backgroundColor: field.fillColor,
            boxShadow: hasFocus ? `0px 0px 0px 1px ${borderColor}` : 'none',
          },
        ]}
      >
        <TextInput
          placeholderTextColor={textGrey}
          selectionColor={colors.primary}
          keyboardAppearance="light"
          returnKeyType="done"
          // The browser's field would lose the focus just after an invalid form has given it back.
          blurOnSubmit={false}
          {...(lines !== undefined && longText)}
          {...input}
          onFocus={(event) => {
            setHasFocus(true);
            onFocus?.(event);
          }}
          onBlur={(event) => {
            setHasFocus(false);
            onBlur?.(event);
          }}
          style={[
            theme.text.bodyMedium,
            styles.input,
            noOutline,
            {
              color: colors.text,
              paddingHorizontal: field.paddingHorizontal,
              paddingVertical: field.paddingVertical,
            },
            lines !== undefined && {
              ...lineStyle,
              height: lines * lineStyle.lineHeight * fontScale + 2 * field.paddingVertical,
              textAlignVertical: 'top',
            },
          ]}
        />
        {suffix}
      </View>
      {hasError && <FieldError>{error}</FieldError>}
    </View>
  );
}

const usualLine = { fontSize: 16, lineHeight: 19 };

/** Its return key begins a new line. */
const longText = { multiline: true, submitBehavior: 'newline', returnKeyType: 'default' } as const;

// In the browser the whole box shows the focus. The types know only the styles of phones.
const noOutline = { outlineStyle: 'none' } as object;

const styles = StyleSheet.create({
  column: { alignSelf: 'stretch' },
  box: { flexDirection: 'row', alignItems: 'center' },
  // Phones centre the text by themselves; with a line height it would sit too low on iOS.
  input: { flex: 1, minWidth: 0, lineHeight: undefined },
});
