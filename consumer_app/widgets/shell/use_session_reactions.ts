import { useRef, useState } from 'react';
import { AuthenticationBloc } from '../../blocs/auth_bloc';
import {
  AuthenticationEventCancelReauth,
  AuthenticationEventRequestReauth,
} from '../../blocs/events/bloc_auth_event';
import type { AuthenticationState } from '../../blocs/states/bloc_auth_state';
import { AuthService } from '../../services/auth_service';
import { useBlocEffect } from '../../shared/bloc_hooks';
import { reauthenticateByBiometrics } from '../login/reauthenticate_by_biometrics';
import { NetworkErrorDialogs, showReauthDialog, showUpdateDialog } from './session_dialogs';

/** What the signed-in app does about each new state of the session. */
export function useSessionReactions(): void {
  const bloc = AuthenticationBloc.instance();
  const previous = useRef<AuthenticationState>(undefined);
  /** The state whose question for the customer is open. */
  const question = useRef<AuthenticationState>(undefined);
  const [errorDialogs] = useState(() => new NetworkErrorDialogs());

  const reauthenticate = async (state: AuthenticationState) => {
    question.current = state;
    const answer = await ask(state);
    // They can have signed in meanwhile.
    if (question.current !== state) return;
    question.current = undefined;
    if (answer) bloc.emitEvent(answer);
  };

  useBlocEffect(
    bloc,
    (state) => {
      const before = previous.current;
      previous.current = state;
      if (state.notAuthenticated) {
        bloc.pages.checkForPageRoute(state, false);
        return;
      }
      if (state.isReauthenticated) question.current = undefined;
      if (state.showUpdateWarning) showUpdateDialog(state.showUpdateWarning);
      // The prompt for the password says enough about the session.
      const isCovered = question.current && before?.needsReauthenticating;
      if (state.needsReauthenticating && before && !question.current) void reauthenticate(state);
      const hasMessage = state.serverMessage !== undefined && !isCovered;
      if (state.networkError !== undefined || hasMessage) errorDialogs.show(state);
    },
    { replay: true },
  );
}

/** Has the customer sign in again. Gives what the session has to hear when that did not happen. */
async function ask(state: AuthenticationState) {
  const { allowCancelReauth, bloc, event, skipBiometricReauthentication } = state;
  const isByBiometrics = !skipBiometricReauthentication && AuthService.instance().biometricsEnabled;
  const hasSignedIn = isByBiometrics
    ? (await reauthenticateByBiometrics(state)) || undefined
    : await showReauthDialog(state);
  if (hasSignedIn) return undefined;
  // Only "Cancel" gives up. Who was not recognised is asked for the password, and who was led elsewhere is asked there.
  return hasSignedIn === false
    ? new AuthenticationEventCancelReauth()
    : new AuthenticationEventRequestReauth(event, bloc, true, allowCancelReauth);
}
