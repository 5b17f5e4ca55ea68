import { StyleSheet, View } from 'react-native';
import { AuthService } from '../../services/auth_service';
import { strings } from '../../services/string_service';
import { brandBlue } from '../../shared/app_colors';
import { useTheme } from '../../shared/theme_context';
import { ForgotPasswordButton } from './forgot_password_button';
import { FacebookButton, hasFacebookLogin } from './facebook_button';
import { AppText } from '../ui_library/text/app_text';
import { ButtonType } from '../ui_library/buttons/button_enums';
import { CustomButton } from '../ui_library/buttons/custom_button';
import { Form } from '../ui_library/fields/form';
import { HideableTextField } from '../ui_library/fields/hideable_text_field';
import { useForm } from '../ui_library/fields/use_form';
import { Separator } from '../ui_library/rows/separator';

const texts = strings.session;

/** The sign-in form. Keeps the typed text after a failed attempt. */
export function LoginForm({
  isSigningIn,
  isSigningInWithFacebook,
  onLogin,
  onFacebookLogin,
}: {
  isSigningIn: boolean;
  isSigningInWithFacebook: boolean;
  onLogin: (email: string, password: string) => void;
  onFacebookLogin: () => void;
}) {
  const theme = useTheme();
  const form = useForm({
    texts: { email: AuthService.instance().customer?.emailAddress ?? '', password: '' },
    isBusy: isSigningIn,
    onSubmit: ({ email, password }) => onLogin(email, password),
  });

  return (
    <Form>
      <AppText role="displayLarge" isTitle>
        {texts.greeting}
      </AppText>
      <View style={styles.bar} />
      <AppText role="titleSmall" style={styles.label}>
        {texts.emailAddress}
      </AppText>
      <HideableTextField {...form.text('email')} placeholder={texts.email} isPassword={false} />
      <AppText role="titleSmall" style={[styles.label, styles.nextField]}>
        {texts.password}
      </AppText>
      <HideableTextField
        {...form.text('password')}
        placeholder={texts.password}
        isPassword
        returnKeyType="go"
      />
      <View style={styles.forgotten}>
        <ForgotPasswordButton />
      </View>
      <CustomButton
        type={ButtonType.primary}
        color={theme.colors.indicator}
        eventName="tap_login"
        onPressed={form.submit}
        isBusy={isSigningIn}
        accessibilityLabel={strings.shared.logIn}
      >
        {strings.shared.logIn}
      </CustomButton>
      {hasFacebookLogin() ? (
        <>
          <Separator spacingMultiplier={3} />
          <FacebookButton
            eventName="attempt_facebook_login"
            isLoggingIn={isSigningInWithFacebook}
            onPressed={onFacebookLogin}
            style={styles.facebook}
          />
        </>
      ) : (
        <View style={styles.end} />
      )}
    </Form>
  );
}

const styles = StyleSheet.create({
  bar: { width: 25, height: 4, marginVertical: 24, backgroundColor: brandBlue },
  label: { marginBottom: 8 },
  nextField: { marginTop: 24 },
  forgotten: { marginTop: 8, marginBottom: 32 },
  facebook: { marginBottom: 32 },
  end: { height: 24 },
});
