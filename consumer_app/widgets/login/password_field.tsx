import { StyleSheet, Text } from 'react-native';
import { strings } from '../../services/string_service';
import { ValidationService } from '../../services/validation_service';
import { alertRed, successGreen } from '../../shared/app_colors';
import { AppText } from '../ui_library/text/app_text';
import type { AppTextFieldProps } from '../ui_library/fields/app_text_field';
import { FormInputField, newPassword } from '../ui_library/fields/form_input_field';

const { kit, session } = strings;

/**
 * Returns an error message if the new password doesn't meet the requirements. Use this as the validation rule of a
 * `PasswordField`.
 */
export const checkNewPassword = (value: string) =>
  ValidationService.instance().isPassword(value) ? undefined : session.enterValidPassword;

/** The field for a new password. Below it, each requirement turns green when it is met. */
export function PasswordField(field: AppTextFieldProps) {
  const { value } = field;
  const validation = ValidationService.instance();
  const rules = [
    { text: kit.eightCharacters, isMet: value.length >= 8 },
    { text: kit.oneNumeral, isMet: validation.hasMinPasswordNumericValues(value) },
    { text: kit.oneSpecialCharacter, isMet: validation.hasMinPasswordSpecialCharacters(value) },
  ];
  return (
    <>
      <FormInputField
        {...newPassword}
        {...field}
        title={kit.passwordTitle}
        placeholder={session.enterPassword}
        margin={false}
      />
      <AppText style={styles.rules}>
        {rules.map(({ text, isMet }) => (
          <Text key={text} style={{ color: isMet ? successGreen : alertRed }}>
            {text}
          </Text>
        ))}
      </AppText>
    </>
  );
}

const styles = StyleSheet.create({
  rules: { fontSize: 12, lineHeight: 15, marginLeft: 10, marginBottom: 24 },
});
