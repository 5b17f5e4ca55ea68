import type { AuthenticationState } from '../../blocs/states/bloc_auth_state';
import type { VersionValidation } from '../../model/version_validation';
import type { PushData } from '../../platform/push_messages';
import { reportError } from '../../shared/error_reporter';
import { waitForPictures } from '../../shared/pending_pictures';
import type { NetworkErrorDialogs as LoadedDialogs } from './network_error_dialog';

// These dialogs are rarely shown, so the launch of the app doesn't wait for their code.

const loadNetworkErrorDialog = () => import('./network_error_dialog');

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
  import('./update_dialog')
    .then((dialog) => dialog.showUpdateDialog(validation))
    .catch(reportError);
}

export function showNotificationAlert(data: PushData): void {
  import('./push_alert').then((alert) => alert.showNotificationAlert(data)).catch(reportError);
}

/**
 * Prompts for the password. Returns true if the customer has signed in, false if they cancelled or the prompt failed,
 * and `undefined` if it has to reopen, because a link has opened a page on top of it. To show a dialog on top of the
 * prompt, open the dialog in `onShown`.
 */
export async function showReauthDialog(
  state: AuthenticationState,
  onShown: () => void,
): Promise<boolean | undefined> {
  try {
    const dialog = await import('./reauth_dialog');
    const result = dialog.showReauthDialog(state);
    onShown();
    return await result;
  } catch (error) {
    reportError(error);
    return false;
  }
}
