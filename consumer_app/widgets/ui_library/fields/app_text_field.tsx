import { useState } from 'react';
import type { ReactNode, Ref } from 'react';
import { StyleSheet, TextInput, View, useWindowDimensions } from 'react-native';
import type { TextInputInstance, TextInputProps } from 'react-native';
import { textGrey } from '../../../shared/app_colors';
import { useTheme } from '../../../shared/theme_context';
import { FieldError } from './field_error';

export interface FieldDecoration {
  /** The border colour while the field has neither the focus nor an error. */
  borderColor?: string;
}

export interface AppTextFieldProps extends Omit<TextInputProps, 'ref' | 'style' | 'value'> {
  ref?: Ref<TextInputInstance> | undefined;
  value: string;
  onChangeText: (text: string) => void;
  decoration?: FieldDecoration | undefined;
  suffix?: ReactNode;
  error?: string | undefined;
  /** Set for longer texts: the number of visible lines. */
  lines?: number;
  /**
   * The font size and line height of a field with `lines`. Together with `lines`, they define the height of the field.
   */
  lineStyle?: { fontSize: number; lineHeight: number };
  /** True if the value is valid, false if it isn't. `FormInputField` shows this as a tick or a cross. */
  isValid?: boolean | undefined;
}

/** The app's text field. Shows `error` below the field. */
export function AppTextField({
  decoration,
  suffix,
  error,
  lines,
  lineStyle = defaultLineStyle,
  isValid: _isValid,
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
          // Keeps the focus in the field on Enter. Browsers would remove it, even if the form has just focused the
          // field because its value is invalid.
          blurOnSubmit={false}
          {...(lines !== undefined && multilineProps)}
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

const defaultLineStyle = { fontSize: 16, lineHeight: 19 };

/** Props for a field with several lines, in which the return key inserts a line break. */
const multilineProps = {
  multiline: true,
  submitBehavior: 'newline',
  returnKeyType: 'default',
} as const;

// A style that hides the browser's outline: the border shows the focus instead. React Native's types lack this style.
const noOutline = { outlineStyle: 'none' } as object;

const styles = StyleSheet.create({
  column: { alignSelf: 'stretch' },
  box: { flexDirection: 'row', alignItems: 'center' },
  // No line height, so that phones centre the text vertically. With one, iOS places the text too low.
  input: { flex: 1, minWidth: 0, lineHeight: undefined },
});
