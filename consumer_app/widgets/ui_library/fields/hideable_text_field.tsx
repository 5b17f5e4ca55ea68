import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { strings } from '../../../services/string_service';
import { textGrey } from '../../../shared/app_colors';
import { AppIcon } from '../../icons/app_icon';
import { AppTextField } from './app_text_field';
import type { AppTextFieldProps } from './app_text_field';
import { PressableSurface } from '../buttons/pressable_surface';

// Props by which password managers recognise the fields of a login form. They fill in the user name and the password
// together, so both fields need these props.
const autofill = {
  password: { autoComplete: 'current-password', textContentType: 'password' },
  userName: {
    autoComplete: 'username',
    textContentType: 'username',
    keyboardType: 'email-address',
  },
} as const;

/** A text field for the customer's email or current password. Passwords have a button to show or hide them. */
export function HideableTextField({
  isPassword,
  ...input
}: AppTextFieldProps & { isPassword: boolean }) {
  const [obscureText, setObscureText] = useState(isPassword);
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
      aria-label={input.placeholder}
      {...input}
      autoCorrect={false}
      autoCapitalize="none"
      secureTextEntry={isPassword && obscureText}
      suffix={toggle}
    />
  );
}

const styles = StyleSheet.create({
  toggle: { width: 48, minHeight: 48, alignItems: 'center', justifyContent: 'center' },
});
