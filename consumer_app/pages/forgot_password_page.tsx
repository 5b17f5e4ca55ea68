import { StyleSheet } from 'react-native';
import { ForgotPasswordEventReset } from '../blocs/events/bloc_forgot_password_event';
import { ForgotPasswordBloc } from '../blocs/forgot_password_bloc';
import type { ForgotPasswordState } from '../blocs/states/bloc_forgot_password_state';
import { strings } from '../services/string_service';
import { ValidationService } from '../services/validation_service';
import { useBlocEffect, useBlocState, useOwnedBloc } from '../shared/bloc_hooks';
import { usePageAnalytics } from '../widgets/navigation/page_analytics';
import { useTheme } from '../shared/theme_context';
import { AppText } from '../widgets/ui_library/text/app_text';
import { AppTextField } from '../widgets/ui_library/fields/app_text_field';
import { ButtonType } from '../widgets/ui_library/buttons/button_enums';
import { CustomButton } from '../widgets/ui_library/buttons/custom_button';
import { Form } from '../widgets/ui_library/fields/form';
import { useForm } from '../widgets/ui_library/fields/use_form';
import { FormPage } from '../widgets/ui_library/page/form_page';
import { showSnackBar } from '../widgets/ui_library/messages/snack_bar_host';
import { forgotPasswordTexts as texts } from '../strings/uk/password_texts';

function outcomeOf(state: ForgotPasswordState): string | undefined {
  if (state.resetFailed) return strings.shared.holdUp;
  if (state.hasNetworkFailure) return state.message ?? strings.shared.networkError;
  return state.emailSent ? texts.emailSent : undefined;
}

const checkEmail = (value: string) =>
  ValidationService.instance().isEmail(value) ? undefined : strings.session.enterValidEmail;

export function ForgotPasswordPage() {
  usePageAnalytics({
    pageName: 'forgot_password',
    viewEvent: 'view_forgot_password_page',
  });

  const theme = useTheme();
  const bloc = useOwnedBloc(() => new ForgotPasswordBloc());
  const { state } = useBlocState(bloc);
  const form = useForm({
    texts: { email: '' },
    rules: { email: checkEmail },
    isBusy: state?.isFetching,
    onSubmit: ({ email }) => bloc.emitEvent(new ForgotPasswordEventReset(email)),
  });

  useBlocEffect(
    bloc,
    (next) => {
      const outcome = outcomeOf(next);
      if (outcome) showSnackBar(outcome, { replacesCurrent: true });
    },
    { replay: false },
  );

  return (
    <FormPage>
      <AppText role="displayLarge" isTitle style={styles.line}>
        {texts.title}
      </AppText>
      <AppText style={styles.line}>{texts.explanation}</AppText>
      <Form>
        <AppText role="titleSmall" style={styles.line}>
          {strings.session.emailAddress}
        </AppText>
        <AppTextField
          {...form.text('email')}
          aria-label={strings.session.emailAddress}
          autoFocus
          autoCorrect={false}
          autoCapitalize="none"
          autoComplete="email"
          textContentType="emailAddress"
          keyboardType="email-address"
          returnKeyType="send"
        />
        <CustomButton
          type={ButtonType.primary}
          color={theme.colors.indicator}
          eventName="tap_reset_password"
          onPressed={form.submit}
          isBusy={state?.isFetching}
          accessibilityLabel={strings.shared.sendEmail}
          style={styles.button}
        >
          {strings.shared.sendEmail}
        </CustomButton>
      </Form>
    </FormPage>
  );
}

const styles = StyleSheet.create({ line: { marginVertical: 8 }, button: { marginTop: 24 } });
