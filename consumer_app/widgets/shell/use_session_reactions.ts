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

/**
 * Opens the login page once the customer is signed out. Shows a dialog for an expired session, a failed request or an
 * outdated app.
 */
export function useSessionReactions(): void {
  const bloc = AuthenticationBloc.instance();
  const latestState = useRef<AuthenticationState>(undefined);
  /** The state that has opened the current sign-in prompt, if there is one. */
  const promptingState = useRef<AuthenticationState>(undefined);
  const [errorDialogs] = useState(() => new NetworkErrorDialogs());

  const showFailure = (state: AuthenticationState) => {
    const hasText = state.networkError !== undefined || state.serverMessage !== undefined;
    if (hasText) errorDialogs.show(state);
  };

  const reauthenticate = async (state: AuthenticationState) => {
    promptingState.current = state;
    const followUpEvent = await promptForSignIn(state, () => showFailure(state));
    // The customer has signed in, so there is no event to emit.
    if (promptingState.current !== state) return;
    promptingState.current = undefined;
    if (followUpEvent) bloc.emitEvent(followUpEvent);
  };

  useBlocEffect(
    bloc,
    (state) => {
      const previousState = latestState.current;
      latestState.current = state;
      if (state.notAuthenticated) {
        bloc.pages.checkForPageRoute(state, false);
        return;
      }
      if (state.isReauthenticated) promptingState.current = undefined;
      if (state.showUpdateWarning) showUpdateDialog(state.showUpdateWarning);
      if (state.needsReauthenticating && previousState && !promptingState.current) {
        void reauthenticate(state);
        return;
      }
      // While the customer is asked to sign in, don't also show the server's message about the expired session.
      const isExplainedByPrompt = promptingState.current && previousState?.needsReauthenticating;
      if (state.networkError !== undefined || !isExplainedByPrompt) showFailure(state);
    },
    { replay: true },
  );
}

/**
 * Asks the customer to sign in again. If they don't, returns the event that the caller has to emit. That event either
 * cancels the requests that wait for the sign-in, or opens another password prompt.
 */
async function promptForSignIn(state: AuthenticationState, onPromptShown: () => void) {
  const { allowCancelReauth, bloc, event, skipBiometricReauthentication } = state;
  const isByBiometrics = !skipBiometricReauthentication && AuthService.instance().biometricsEnabled;
  const hasSignedIn = isByBiometrics
    ? (await reauthenticateByBiometrics(state)) || undefined
    : await showReauthDialog(state, onPromptShown);
  if (hasSignedIn) return undefined;
  // False: the customer has cancelled, or the prompt has failed. `undefined`: biometrics have failed, or a link has
  // closed or covered the password prompt. In these cases, open a new password prompt.
  return hasSignedIn === false
    ? new AuthenticationEventCancelReauth()
    : new AuthenticationEventRequestReauth(event, bloc, true, allowCancelReauth);
}
