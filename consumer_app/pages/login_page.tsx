import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { AuthenticationBloc } from '../blocs/auth_bloc';
import { BiometricBloc } from '../blocs/biometric_bloc';
import {
  AuthenticationEventFacebookLogin,
  AuthenticationEventLogin,
} from '../blocs/events/bloc_auth_event';
import { BiometricEventCheckStatus } from '../blocs/events/bloc_biometric_event';
import { useBlocState, useOwnedBloc } from '../shared/bloc_hooks';
import { usePageAnalytics } from '../widgets/navigation/page_analytics';
import { EnvironmentPicker } from '../widgets/login/environment_picker';
import { LoginForm } from '../widgets/login/login_form';
import { showMissingCredentials, useLoginReactions } from '../widgets/login/use_login_reactions';
import { VersionLabel } from '../widgets/login/version_label';
import { FormPage } from '../widgets/ui_library/page/form_page';

export function LoginPage() {
  usePageAnalytics({ pageName: 'login', viewEvent: 'view_login_page' });
  const bloc = AuthenticationBloc.instance();
  const biometricBloc = useOwnedBloc(() => new BiometricBloc());
  const typedPassword = useRef('');

  useEffect(() => biometricBloc.emitEvent(new BiometricEventCheckStatus()), [biometricBloc]);
  useLoginReactions(biometricBloc, typedPassword);

  const { state } = useBlocState(bloc);
  const { state: biometrics } = useBlocState(biometricBloc);
  const isSigningIn = state?.isAuthenticating || state?.isReauthenticating;

  const attemptLogin = (email: string, password: string) => {
    if (email === '' || password === '') {
      showMissingCredentials();
      return;
    }
    typedPassword.current = password;
    bloc.emitEvent(new AuthenticationEventLogin(email, password));
  };

  return (
    <FormPage>
      <View style={styles.space} />
      <EnvironmentPicker />
      <LoginForm
        isSigningIn={Boolean(isSigningIn || !biometrics || biometrics.isFetching)}
        isSigningInWithFacebook={state?.isFacebookAuthenticating ?? false}
        onLogin={attemptLogin}
        onFacebookLogin={() => bloc.emitEvent(new AuthenticationEventFacebookLogin())}
      />
      <VersionLabel />
    </FormPage>
  );
}

const styles = StyleSheet.create({ space: { height: 16 } });
