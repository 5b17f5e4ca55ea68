import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AuthenticationBloc } from '../../blocs/auth_bloc';
import {
  AuthenticationEventLogout,
  AuthenticationEventSubmitFacebookReauth,
  AuthenticationEventSubmitReauth,
} from '../../blocs/events/bloc_auth_event';
import type { AuthenticationState } from '../../blocs/states/bloc_auth_state';
import { AuthService } from '../../services/auth_service';
import { HeapService } from '../../services/heap_service';
import { strings } from '../../services/string_service';
import { useBlocEffect, useBlocState } from '../../shared/bloc_hooks';
import { visiblePage } from '../../shared/navigation/live_pages';
import { navigationRef } from '../../shared/navigation/page_navigator';
import { useTheme } from '../../shared/theme_context';
import { FacebookButton, hasFacebookLogin } from '../login/facebook_button';
import { AlertDialog, DialogButton } from '../ui_library/messages/alert_dialog';
import { AppText } from '../ui_library/text/app_text';
import { showDialog } from '../ui_library/messages/dialog';
import { Form } from '../ui_library/fields/form';
import { HideableTextField } from '../ui_library/fields/hideable_text_field';
import { useForm } from '../ui_library/fields/use_form';

const { session, shared, shell } = strings;

/**
 * Shows the password prompt after the session has expired. Returns true if the customer has signed in, and false if
 * they cancelled. Returns `undefined` if a link has closed the prompt, or covered it with a page that needs the
 * password, too: then show the prompt again.
 */
export function showReauthDialog({
  allowCancelReauth,
  event,
}: AuthenticationState): Promise<boolean | undefined> {
  console.log(`Showing auth popup for event ${event?.constructor.name}`);
  return showDialog<boolean>(
    (close) => <ReauthDialog allowCancelReauth={allowCancelReauth} close={close} />,
    {
      dismissible: false,
      onBack: (close) => allowCancelReauth && close(false),
      label: shared.gotASec,
    },
  );
}

const findVisiblePage = () => visiblePage(navigationRef.getRootState());

function ReauthDialog({
  allowCancelReauth,
  close,
}: {
  allowCancelReauth: boolean;
  close: (hasSignedIn?: boolean) => void;
}) {
  const theme = useTheme();
  const bloc = AuthenticationBloc.instance();
  const { state } = useBlocState(bloc);

  const [pageBelow] = useState(findVisiblePage);

  useBlocEffect(
    bloc,
    (next) => {
      if (next.isReauthenticated) close(true);
      // A link has covered this prompt with another page, which needs the password, too. Close this prompt: the caller
      // opens a new one on top of that page.
      else if (next.needsReauthenticating && findVisiblePage() !== pageBelow) close();
    },
    { replay: false },
  );

  const form = useForm({
    texts: { emailAddress: AuthService.instance().customer?.emailAddress ?? '', password: '' },
    isBusy: state?.isReauthenticating,
    onSubmit({ emailAddress, password }) {
      HeapService.instance().track('attempt_reauth_from_auth_popup');
      const options = { emailAddress, savePassword: false };
      bloc.emitEvent(new AuthenticationEventSubmitReauth(password, allowCancelReauth, options));
    },
  });
  const logInWithFacebook = () =>
    bloc.emitEvent(new AuthenticationEventSubmitFacebookReauth(allowCancelReauth));
  const cancel = () => close(false);
  const logOut = () => {
    bloc.emitEvent(new AuthenticationEventLogout(true));
    cancel();
  };

  const content = (
    <Form>
      <View style={styles.fields}>
        <AppText style={theme.dialog.content}>{shell.sessionTimedOut}</AppText>
        <HideableTextField
          {...form.text('emailAddress')}
          placeholder={session.email}
          isPassword={false}
        />
        <HideableTextField
          {...form.text('password')}
          placeholder={session.password}
          isPassword
          returnKeyType="go"
        />
        {hasFacebookLogin() && (
          <FacebookButton
            eventName="attempt_facebook_reauth"
            isLoggingIn={state?.isFacebookReauthenticating ?? false}
            onPressed={logInWithFacebook}
            style={styles.facebook}
          />
        )}
      </View>
    </Form>
  );
  const leaveButton = allowCancelReauth ? (
    <DialogButton label={shared.cancel} eventName="cancel_from_auth_popup" onPressed={cancel} />
  ) : (
    <DialogButton
      label={shared.logOut}
      eventName="logout_from_auth_popup"
      onPressed={logOut}
      color={theme.colors.error}
    />
  );
  const loginButton = (
    <DialogButton label={shell.login} isBusy={state?.isReauthenticating} onPressed={form.submit} />
  );
  return (
    <AlertDialog
      title={shared.gotASec}
      content={content}
      actions={
        <>
          {leaveButton}
          {loginButton}
        </>
      }
    />
  );
}

const styles = StyleSheet.create({ fields: { gap: 8 }, facebook: { marginTop: 8 } });
