import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AuthService } from '../services/auth_service';
import { HeapService } from '../services/heap_service';
import { strings } from '../services/string_service';
import { ValidationService } from '../services/validation_service';
import { alertRed, disabledGrey } from '../shared/app_colors';
import type { Closable } from '../shared/navigation/page_route';
import { usePage } from '../widgets/navigation/page_state';
import { ForgotPasswordButton } from '../widgets/forgot_password_button';
import { PasswordField } from '../widgets/password_field';
import { AppText } from '../widgets/ui_library/text/app_text';
import { ButtonType } from '../widgets/ui_library/buttons/button_enums';
import { CustomButton } from '../widgets/ui_library/buttons/custom_button';
import { FetchingIndicator } from '../widgets/ui_library/progress/fetching_indicator';
import { Form, useFocusNode, useForm } from '../widgets/ui_library/fields/form';
import { FormInputField } from '../widgets/ui_library/fields/form_input_field';
import { HideableTextField } from '../widgets/ui_library/fields/hideable_text_field';
import { ScrollPage } from '../widgets/ui_library/page/scroll_page';
import { showSnackBar } from '../widgets/ui_library/messages/snack_bar';
import { useChange } from '../widgets/ui_library/use_change';
import { changePasswordTexts as texts } from '../strings/uk/password_texts';

const decoration = { borderColor: disabledGrey };

/** Closes with a text for whoever opened it once the password has changed. */
export function ChangePasswordPage({ close }: Closable<string>) {
  usePage({ pageName: 'change_password', ownTimer: true });
  useEffect(() => HeapService.instance().track('view_change_password_page'), []);

  const form = useForm();
  const { isSaving, save } = useChange((outcome) => outcome === 'done' && close(texts.updated));
  const [currentPassword, setCurrentPassword] = useState('');
  const [newPassword, setNewPassword] = useState('');
  const [confirmation, setConfirmation] = useState('');
  const [currentNode, newNode, confirmNode] = [useFocusNode(), useFocusNode(), useFocusNode()];

  const validateConfirmation = (value: string) => {
    const validation = ValidationService.instance();
    if (!validation.isPassword(value)) return strings.session.enterValidPassword;
    return validation.confirmValue(value, newPassword) ? undefined : texts.passwordsDoNotMatch;
  };
  const showRefusal = (text: string) =>
    showSnackBar(text, { color: alertRed, replacesCurrent: true });
  const update = () => {
    if (!form.validate()) return;
    save((caller) =>
      AuthService.instance().changePassword(currentPassword, newPassword, caller, { showRefusal }),
    );
  };

  return (
    <ScrollPage title={texts.title}>
      <Form form={form} onSubmit={update}>
        <AppText role="titleSmall" style={styles.label}>
          {texts.currentPassword}
        </AppText>
        <HideableTextField
          value={currentPassword}
          onChangeText={setCurrentPassword}
          focusNode={currentNode}
          hintText={strings.session.enterPassword}
          label={texts.currentPassword}
          isPassword
          textInputAction="go"
          onFieldSubmitted={() => newNode.current?.focus()}
        />
        <View style={styles.forgotten}>
          <ForgotPasswordButton />
        </View>
        <AppText style={styles.note}>{texts.note}</AppText>
        <PasswordField
          focusNode={newNode}
          nextFocusNode={confirmNode}
          decoration={decoration}
          value={newPassword}
          onChangeText={setNewPassword}
        />
        <FormInputField
          title={texts.confirmNewPassword}
          hintText={texts.confirmNewPassword}
          value={confirmation}
          onChangeText={setConfirmation}
          decoration={decoration}
          autofocus={false}
          fieldFocusNode={confirmNode}
          isPassword
          validationFunction={validateConfirmation}
        />
        {isSaving ? (
          <FetchingIndicator />
        ) : (
          <CustomButton
            type={ButtonType.primary}
            eventName="tap_change_password"
            onPressed={update}
          >
            {texts.updatePassword}
          </CustomButton>
        )}
      </Form>
    </ScrollPage>
  );
}

const styles = StyleSheet.create({
  label: { marginBottom: 8 },
  forgotten: { marginTop: 8, marginBottom: 16 },
  note: { marginTop: 8, marginBottom: 16 },
});
