import { useState } from 'react';
import { StyleSheet } from 'react-native';
import type { KeyboardTypeOptions, ReturnKeyTypeOptions } from 'react-native';
import { strings } from '../../../services/string_service';
import { ValidationService } from '../../../services/validation_service';
import { textGrey } from '../../../shared/app_colors';
import { AppIcon } from '../../icons/app_icon';
import { AppTextField } from './app_text_field';
import { useFieldError, useFormField } from './form';
import type { FocusNode } from './form';
import { PressableSurface } from '../buttons/pressable_surface';

// A user name beside a password is what password managers fill in.
const autofill = {
  password: { autoComplete: 'current-password', textContentType: 'password' },
  userName: { autoComplete: 'username', textContentType: 'username' },
} as const;

/** A field for signing in. What is typed into a password field can be shown and hidden. */
export function HideableTextField({
  value,
  onChangeText,
  focusNode,
  hintText,
  label = hintText,
  isPassword,
  validate = false,
  keyboardType = 'default',
  textInputAction,
  onFieldSubmitted,
}: {
  value: string;
  onChangeText: (text: string) => void;
  focusNode?: FocusNode;
  hintText: string;
  /** What screen readers call the field, where the hint does not say enough. */
  label?: string;
  isPassword: boolean;
  /** Check the rules for passwords. */
  validate?: boolean;
  keyboardType?: KeyboardTypeOptions;
  textInputAction: ReturnKeyTypeOptions;
  onFieldSubmitted?: (text: string) => void;
}) {
  const [obscureText, setObscureText] = useState(isPassword);
  const [error, setError] = useFieldError(value);

  useFormField(value, () => {
    const isRefused = validate && isPassword && !ValidationService.instance().isPassword(value);
    setError(isRefused ? strings.session.enterValidPassword : undefined);
    return { isValid: !isRefused };
  });

  const toggle = isPassword && (
    <PressableSurface
      role="button"
      aria-label={obscureText ? strings.kit.showPassword : strings.kit.hidePassword}
      onPress={() => setObscureText(!obscureText)}
      style={styles.toggle}
    >
      <AppIcon name={obscureText ? 'hidePassword' : 'showPassword'} color={textGrey} />
    </PressableSurface>
  );

  return (
    <AppTextField
      {...(isPassword ? autofill.password : autofill.userName)}
      {...(focusNode && { ref: focusNode })}
      {...(onFieldSubmitted && { onSubmitEditing: () => onFieldSubmitted(value) })}
      aria-label={label}
      value={value}
      onChangeText={onChangeText}
      placeholder={hintText}
      keyboardType={keyboardType}
      returnKeyType={textInputAction}
      submitBehavior={textInputAction === 'next' ? 'submit' : 'blurAndSubmit'}
      autoCorrect={false}
      autoCapitalize="none"
      secureTextEntry={isPassword && obscureText}
      error={error}
      suffix={toggle}
    />
  );
}

const styles = StyleSheet.create({
  toggle: { width: 48, minHeight: 48, alignItems: 'center', justifyContent: 'center' },
});
