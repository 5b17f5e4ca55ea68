import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { AuthService } from '../services/auth_service';
import { showRefusal } from '../services/http/result';
import { strings } from '../services/string_service';
import { alertRed } from '../shared/app_colors';
import type { Closable } from '../shared/navigation/page_route';
import { usePageAnalytics } from '../widgets/navigation/page_analytics';
import { ForgotPasswordButton } from '../widgets/login/forgot_password_button';
import { PasswordField, checkNewPassword } from '../widgets/login/password_field';
import { AppText } from '../widgets/ui_library/text/app_text';
import { ButtonType } from '../widgets/ui_library/buttons/button_enums';
import { CustomButton } from '../widgets/ui_library/buttons/custom_button';
import { FetchingIndicator } from '../widgets/ui_library/progress/fetching_indicator';
import { Form } from '../widgets/ui_library/fields/form';
import { FormInputField, newPassword } from '../widgets/ui_library/fields/form_input_field';
import { HideableTextField } from '../widgets/ui_library/fields/hideable_text_field';
import { useForm } from '../widgets/ui_library/fields/use_form';
import { ScrollPage } from '../widgets/ui_library/page/scroll_page';
import { showSnackBar } from '../widgets/ui_library/messages/snack_bar_host';
import { useChange } from '../widgets/ui_library/use_change';
import { changePasswordTexts as texts } from '../strings/uk/password_texts';

const warn = (text: string) => showSnackBar(text, { color: alertRed, replacesCurrent: true });

/** Changes the customer's password. Once it is changed, closes with a message, which the caller shows. */
export function ChangePasswordPage({ close }: Closable<string>) {
  usePageAnalytics({
    pageName: 'change_password',
    viewEvent: 'view_change_password_page',
  });

  /** True if an error with the back end's reason is already visible. The general error must not replace it. */
  const hasShownReason = useRef(false);
  const { isBusy, save } = useChange((outcome) => {
    if (outcome === 'done') close(texts.updated);
    // Show no error after a cancelled password prompt: the customer knows that nothing was changed.
    else if (outcome !== 'givenUp' && !hasShownReason.current) warn(texts.notUpdated);
  });
  const form = useForm({
    texts: { currentPassword: '', newPassword: '', confirmation: '' },
    rules: {
      newPassword: checkNewPassword,
      confirmation: (value, all) =>
        checkNewPassword(value) ??
        (value === all.newPassword ? undefined : texts.passwordsDoNotMatch),
    },
    onSubmit: ({ currentPassword, newPassword }) =>
      save((caller) => {
        hasShownReason.current = false;
        return AuthService.instance().changePassword(currentPassword, newPassword, caller, {
          onFailure: showRefusal((text) => {
            hasShownReason.current = true;
            warn(text);
          }),
        });
      }),
  });

  return (
    <ScrollPage title={texts.title}>
      <Form>
        <AppText role="titleSmall" style={styles.label}>
          {texts.currentPassword}
        </AppText>
        <HideableTextField
          {...form.text('currentPassword')}
          aria-label={texts.currentPassword}
          placeholder={strings.session.enterPassword}
          isPassword
        />
        <View style={styles.forgotten}>
          <ForgotPasswordButton />
        </View>
        <AppText style={styles.note}>{texts.note}</AppText>
        <PasswordField {...form.text('newPassword')} />
        <FormInputField
          {...newPassword}
          {...form.text('confirmation')}
          title={texts.confirmNewPassword}
        />
        {isBusy ? (
          <FetchingIndicator />
        ) : (
          <CustomButton
            type={ButtonType.primary}
            eventName="tap_change_password"
            onPressed={form.submit}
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
