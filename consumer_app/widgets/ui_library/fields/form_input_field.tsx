import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { alertRed, successGreen } from '../../../shared/app_colors';
import { AppIcon } from '../../icons/app_icon';
import { AppText } from '../text/app_text';
import { AppTextField } from './app_text_field';
import type { AppTextFieldProps } from './app_text_field';
import { useFieldError, useFormField } from './form';
import type { FocusNode } from './form';

export interface FormInputFieldProps extends Omit<
  AppTextFieldProps,
  'ref' | 'error' | 'suffix' | 'autoFocus' | 'secureTextEntry' | 'placeholder' | 'onSubmitEditing'
> {
  title: string;
  hintText: string;
  autofocus?: boolean;
  /** Shown when a required field is empty. */
  fieldErrorMessage?: string;
  fieldFocusNode?: FocusNode | undefined;
  isOptionalField?: boolean;
  isPassword?: boolean;
  /** Decides between tick and cross, whatever the last check said. */
  isValid?: boolean;
  margin?: boolean;
  onEditingComplete?: () => void;
  /** Replaces the check that a required field is not empty. */
  validationFunction?: (value: string) => string | undefined;
}

/** A titled field that shows a tick or a cross once its form has checked it. */
export function FormInputField({
  title,
  hintText,
  autofocus = true,
  fieldErrorMessage,
  fieldFocusNode,
  nextFieldFocusNode,
  isOptionalField = false,
  isPassword = false,
  isValid,
  margin = true,
  onEditingComplete,
  validationFunction,
  ...input
}: FormInputFieldProps) {
  const [wasChecked, setWasChecked] = useState(false);
  const [passed, setPassed] = useState(false);
  const [error, setError] = useFieldError(input.value);

  const validateField = () => {
    if (!isOptionalField) setWasChecked(true);
    const isMissing = input.value === '' && !isOptionalField;
    const found = validationFunction
      ? validationFunction(input.value)
      : isMissing && fieldErrorMessage;
    const hasPassed = validationFunction ? found === undefined : !isMissing;
    setPassed(hasPassed);
    setError(found || undefined);
    return {
      isValid: hasPassed,
      focus: validationFunction || hasPassed ? undefined : fieldFocusNode,
    };
  };
  useFormField(input.value, validateField);

  const hasTick = isValid ?? passed;
  return (
    <View style={[styles.field, { marginBottom: margin ? 24 : 8 }]}>
      <AppText role="titleSmall" style={styles.title}>
        {title}
      </AppText>
      <AppTextField
        aria-label={title}
        {...(isPassword && { autoComplete: 'new-password', textContentType: 'newPassword' })}
        {...input}
        ref={fieldFocusNode}
        placeholder={hintText}
        autoFocus={autofocus}
        secureTextEntry={isPassword}
        error={error}
        nextFieldFocusNode={fieldFocusNode && nextFieldFocusNode}
        {...(onEditingComplete && { onSubmitEditing: onEditingComplete })}
        suffix={
          wasChecked && (
            <AppIcon
              name={hasTick ? 'tick' : 'cross'}
              color={hasTick ? successGreen : alertRed}
              size={16}
              style={styles.mark}
            />
          )
        }
      />
    </View>
  );
}

const styles = StyleSheet.create({
  field: { alignSelf: 'stretch' },
  title: { marginBottom: 8 },
  mark: { padding: 16 },
});
