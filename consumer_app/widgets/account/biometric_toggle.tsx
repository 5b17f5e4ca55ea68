import { StyleSheet, Switch, View } from 'react-native';
import type { BiometricBloc } from '../../blocs/biometric_bloc';
import {
  BiometricEventAuthenticate,
  BiometricEventUpdateEnabled,
} from '../../blocs/events/bloc_biometric_event';
import type { BiometricState } from '../../blocs/states/bloc_biometric_state';
import { BiometricService } from '../../services/biometric_service';
import { strings } from '../../services/string_service';
import { successGreen } from '../../shared/app_colors';
import { useBlocEffect, useBlocState } from '../../shared/bloc_hooks';
import { useTheme } from '../../shared/theme_context';
import { fill } from '../../shared/fill';
import { AlertDialog, DialogButton, showAlertDialog } from '../ui_library/messages/alert_dialog';
import { AppText } from '../ui_library/text/app_text';
import { AppTextField } from '../ui_library/fields/app_text_field';
import { useForm } from '../ui_library/fields/use_form';
import { AutoSizeText } from '../ui_library/text/auto_size_text';
import { showDialog } from '../ui_library/messages/dialog';
import { FetchingIndicator } from '../ui_library/progress/fetching_indicator';
import { showSnackBar } from '../ui_library/messages/snack_bar_host';
import { PaddedElement } from '../ui_library/page/padded_element';

const texts = strings.biometrics;

const withMethod = (text: string, { biometricMethod }: BiometricState) =>
  fill(text, { biometricMethod: BiometricService.instance().biometricTitle(biometricMethod) });

function labelOf(state: BiometricState): string {
  if (!state.biometricMethod) return texts.noMethod;
  return state.biometricAuthPossible ? withMethod(texts.secureCheckout, state) : texts.enable;
}

/** Turns biometric sign-in on or off. Prompts for the password before turning it on. */
export function BiometricToggle({ bloc }: { bloc: BiometricBloc }) {
  const { state } = useBlocState(bloc);

  useBlocEffect(
    bloc,
    (next) => {
      if (next.authFailed) showSnackBar(texts.authenticationFailed);
      if (next.needsAuth) showPasswordPrompt(bloc, next);
    },
    { replay: true },
  );

  if (!state || state.isFetching) return <FetchingIndicator />;
  const { biometricAuthPossible, biometricEnabled, biometricMethod, needsAuth } = state;
  const toggle = (enabled: boolean) => {
    if (enabled) bloc.emitEvent(new BiometricEventUpdateEnabled(true, biometricMethod));
    else confirmToggleOff(bloc, state);
  };
  return (
    <PaddedElement style={styles.row}>
      <View style={styles.label}>
        <AutoSizeText maxLines={2}>{labelOf(state)}</AutoSizeText>
      </View>
      <Switch
        accessibilityLabel={labelOf(state)}
        value={biometricEnabled}
        onValueChange={toggle}
        disabled={!biometricAuthPossible || !biometricMethod || needsAuth}
        trackColor={{ true: successGreen }}
      />
    </PaddedElement>
  );
}

function confirmToggleOff(bloc: BiometricBloc, state: BiometricState): void {
  void showAlertDialog({
    title: withMethod(texts.disableTitle, state),
    content: withMethod(texts.disableText, state),
    buttons: [
      { label: strings.shared.cancel, eventName: 'cancel_disable_biometric_prompt' },
      {
        label: strings.shared.disable,
        eventName: 'disable_biometric_checkout',
        onPressed: () =>
          bloc.emitEvent(new BiometricEventUpdateEnabled(false, state.biometricMethod)),
      },
    ],
    dismissible: false,
  });
}

function showPasswordPrompt(bloc: BiometricBloc, state: BiometricState): void {
  const { biometricMethod } = state;
  void showDialog<string>(
    (close) => <PasswordPrompt title={withMethod(texts.passwordPrompt, state)} onSubmit={close} />,
    { dismissible: false },
  ).then((password) =>
    bloc.emitEvent(
      password === undefined
        ? new BiometricEventUpdateEnabled(false, biometricMethod)
        : new BiometricEventAuthenticate(password, biometricMethod),
    ),
  );
}

function PasswordPrompt({
  title,
  onSubmit,
}: {
  title: string;
  onSubmit: (password: string) => void;
}) {
  const theme = useTheme();
  const form = useForm({
    texts: { password: '' },
    onSubmit: ({ password }) => onSubmit(password),
  });
  return (
    <AlertDialog
      title={
        <AppText isHeading style={theme.text.displaySmall}>
          {title}
        </AppText>
      }
      content={
        <AppTextField
          {...form.text('password')}
          aria-label={strings.session.password}
          secureTextEntry
          autoFocus
          autoComplete="current-password"
          textContentType="password"
          returnKeyType="go"
        />
      }
      actions={
        <DialogButton
          label={texts.authenticate}
          eventName="save_password_for_biometrics"
          onPressed={form.submit}
        />
      }
    />
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingVertical: 8, gap: 16 },
  label: { flex: 1 },
});
