import type { AuthenticationState } from '../../blocs/states/bloc_auth_state';
import type { VersionValidation } from '../../model/version_validation';
import type { PushData } from '../../platform/push_messages';
import { reportError } from '../../shared/error_reporter';
import { waitForPictures } from '../../shared/pending_pictures';
import type { NetworkErrorDialogs as LoadedDialogs } from './network_error_dialogs';

// These dialogs are rarely shown, so the launch of the app doesn't wait for their code.

const loadNetworkErrorDialog = () => import('./network_error_dialogs');

/** Preloads the code of the error dialog, because browsers can't load it after the connection was lost. */
export const prepareForLostConnection = (): Promise<unknown> =>
  waitForPictures().then(loadNetworkErrorDialog).catch(reportError);

export class NetworkErrorDialogs {
  private dialogs: LoadedDialogs | undefined;

  show(failure: AuthenticationState): void {
    loadNetworkErrorDialog()
      .then((loaded) => (this.dialogs ??= new loaded.NetworkErrorDialogs()).show(failure))
      .catch(reportError);
  }
}

export function showUpdateDialog(validation: VersionValidation): void {
  import('./show_update_dialog')
    .then((dialog) => dialog.showUpdateDialog(validation))
    .catch(reportError);
}

export function showNotificationAlert(data: PushData): void {
  import('./push_alert').then((alert) => alert.showNotificationAlert(data)).catch(reportError);
}

/**
 * Prompts for the password. Returns true if the customer has signed in, and false if they cancelled or the prompt
 * failed. Returns `undefined` if a link has closed the prompt, or covered it with a page that needs the password, too:
 * then prompt again. Calls `onShown` when the prompt is open, so that the caller can show another dialog on top.
 */
export async function showReauthDialog(
  state: AuthenticationState,
  onShown: () => void,
): Promise<boolean | undefined> {
  try {
    const dialog = await import('./show_reauth_dialog');
    const result = dialog.showReauthDialog(state);
    onShown();
    return await result;
  } catch (error) {
    reportError(error);
    return false;
  }
}
