import { StyleSheet, Text } from 'react-native';
import { strings } from '../services/string_service';
import { ValidationService } from '../services/validation_service';
import { alertRed, successGreen } from '../shared/app_colors';
import { AppText } from './ui_library/text/app_text';
import type { FieldDecoration } from './ui_library/fields/app_text_field';
import type { FocusNode } from './ui_library/fields/form';
import { FormInputField } from './ui_library/fields/form_input_field';

/** Where a new password is chosen; each rule turns green as soon as it is met. */
export function PasswordField({
  focusNode,
  nextFocusNode,
  decoration,
  value,
  onChangeText,
}: {
  focusNode: FocusNode;
  nextFocusNode?: FocusNode;
  decoration?: FieldDecoration;
  value: string;
  onChangeText: (text: string) => void;
}) {
  const validation = ValidationService.instance();
  const { kit, session } = strings;
  const rules = [
    { text: kit.eightCharacters, isMet: value.length >= 8 },
    { text: kit.oneNumeral, isMet: validation.hasMinPasswordNumericValues(value) },
    { text: kit.oneSpecialCharacter, isMet: validation.hasMinPasswordSpecialCharacters(value) },
  ];
  const allRequirementsMet = rules.every(({ isMet }) => isMet);

  return (
    <>
      <FormInputField
        title={kit.passwordTitle}
        hintText={session.enterPassword}
        value={value}
        onChangeText={onChangeText}
        decoration={decoration}
        fieldFocusNode={focusNode}
        nextFieldFocusNode={nextFocusNode}
        isPassword
        margin={false}
        autofocus={false}
        isValid={allRequirementsMet}
        validationFunction={() => (allRequirementsMet ? undefined : session.enterValidPassword)}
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
