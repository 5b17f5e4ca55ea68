import { useRef } from 'react';
import { AuthenticationBloc } from '../../blocs/auth_bloc';
import { AuthenticationEventRequestReauth } from '../../blocs/events/bloc_auth_event';
import type { AuthenticationState } from '../../blocs/states/bloc_auth_state';
import { AuthService } from '../../services/auth_service';
import { useBlocEffect } from '../../shared/bloc_hooks';
import { reauthenticateByBiometrics } from '../login/reauthenticate_by_biometrics';
import { showNetworkErrorDialog } from './network_error_dialog';
import { showReauthDialog } from './reauth_dialog';
import { showUpdateDialog } from './update_dialog';

/** What the signed-in app does about each new state of the session. */
export function useSessionReactions(): void {
  const bloc = AuthenticationBloc.instance();
  const previous = useRef<AuthenticationState>(undefined);
  const isReauthenticating = useRef(false);

  const reauthenticate = async (state: AuthenticationState) => {
    isReauthenticating.current = true;
    try {
      const mayUseBiometrics = !state.skipBiometricReauthentication;
      if (mayUseBiometrics && AuthService.instance().biometricsEnabled) {
        if (!(await reauthenticateByBiometrics(state))) askForPassword(bloc, state);
      } else await showReauthDialog(state);
    } finally {
      isReauthenticating.current = false;
    }
  };

  useBlocEffect(
    bloc,
    (state) => {
      const before = previous.current;
      previous.current = state;
      if (state.notAuthenticated) {
        bloc.checkForPageRoute(state, false);
        return;
      }
      if (state.showUpdateWarning) showUpdateDialog(state.showUpdateWarning);
      // The prompt for the password says enough about the session.
      const isCovered =
        state.needsReauthenticating ||
        (isReauthenticating.current && before?.needsReauthenticating);
      const hasMessage = state.serverMessage !== undefined && !isCovered;
      if (state.networkError !== undefined || hasMessage) showNetworkErrorDialog(state);
      if (state.needsReauthenticating && before && !isReauthenticating.current) {
        void reauthenticate(state);
      }
    },
    { replay: true },
  );
}

function askForPassword(bloc: AuthenticationBloc, state: AuthenticationState): void {
  const { allowCancelReauth, bloc: sender, event } = state;
  bloc.emitEvent(new AuthenticationEventRequestReauth(event, sender, true, allowCancelReauth));
}
