import { createElement, useRef } from 'react';
import { AuthenticationBloc } from '../../blocs/auth_bloc';
import type { BiometricBloc } from '../../blocs/biometric_bloc';
import type { AuthenticationState } from '../../blocs/states/bloc_auth_state';
import { AuthService } from '../../services/auth_service';
import { strings } from '../../services/string_service';
import { useBlocEffect } from '../../shared/bloc_hooks';
import { BiometricPrompt } from './biometric_prompt';
import { showAlertDialog } from '../ui_library/messages/alert_dialog';
import { showDialog } from '../ui_library/messages/dialog';
import { reauthenticateByBiometrics } from './reauthenticate_by_biometrics';

const { session, shared } = strings;

/**
 * Reacts to the session's state on the login page: opens the app's first page after a sign-in, starts the biometric
 * sign-in, and shows errors.
 */
export function useLoginReactions(
  biometricBloc: BiometricBloc,
  typedPassword: { readonly current: string },
): void {
  const bloc = AuthenticationBloc.instance();
  const didAttemptBiometrics = useRef(false);

  /** Starts the biometric sign-in when the session has expired. Does so only once per login page. */
  const authViaBiometrics = async (state: AuthenticationState) => {
    if (!AuthService.instance().biometricsEnabled || didAttemptBiometrics.current) return;
    didAttemptBiometrics.current = true;
    await reauthenticateByBiometrics(state);
  };

  const openFirstPage = async (state: AuthenticationState) => {
    const biometrics = biometricBloc.state.latest;
    let usedBiometrics = biometrics?.biometricEnabled ?? false;
    const canOffer = biometrics?.biometricAuthPossible && biometrics.biometricMethod;
    if (canOffer && !usedBiometrics && !state.isFacebookAuthenticated) {
      usedBiometrics = (await offerBiometrics(biometricBloc, typedPassword.current)) ?? false;
    }
    bloc.pages.checkForPageRoute(state, usedBiometrics);
  };

  useBlocEffect(
    bloc,
    (state) => {
      if (state.needsReauthenticating) void authViaBiometrics(state);
      // After a sign-in, open the app's first page. Ignore the state with `showUpdateWarning` that may follow: it would
      // open the page again.
      const hasSignedIn = state.isAuthenticated || state.isReauthenticated;
      if (hasSignedIn && !state.showUpdateWarning) void openFirstPage(state);
      if (state.hasInvalidCredentials || state.networkError !== undefined) {
        showLoginFailure(
          state.hasInvalidCredentials
            ? session.incorrectCredentials
            : state.networkError || shared.networkError,
        );
      }
      if (state.serverMessage !== undefined) showServerMessage(state.serverMessage);
    },
    { replay: true },
  );
}

const offerBiometrics = (bloc: BiometricBloc, password: string) =>
  showDialog<boolean>((close) => createElement(BiometricPrompt, { bloc, password, close }), {
    dismissible: false,
  });

function showLoginFailure(message: string): void {
  void showAlertDialog({
    title: shared.holdUp,
    content: message,
    buttons: [
      {
        label: shared.ok,
        eventName: 'dismiss_login_failure_popup',
        eventProperties: () => ({ message }),
      },
    ],
  });
}

function showServerMessage(message: string): void {
  void showAlertDialog({
    title: shared.whoops,
    content: message,
    buttons: [
      {
        label: shared.ok,
        eventName: 'dismiss_login_server_message_popup',
        eventProperties: () => ({ message }),
      },
    ],
    dismissible: false,
  });
}

export function showMissingCredentials(): void {
  void showAlertDialog({
    title: shared.holdUp,
    content: session.missingCredentials,
    buttons: [{ label: shared.ok, eventName: 'dismiss_login_missing_credentials_popup' }],
  });
}
