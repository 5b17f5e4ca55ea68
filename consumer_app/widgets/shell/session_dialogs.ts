import type { AuthenticationState } from '../../blocs/states/bloc_auth_state';
import type { VersionValidation } from '../../model/version_validation';
import type { PushData } from '../../platform/push_messages';
import { reportError } from '../../shared/error_reporter';
import { waitForPictures } from '../../shared/pending_pictures';
import type { NetworkErrorDialogs as LoadedDialogs } from './network_error_dialog';

// Few starts show any of these dialogs, so each one's code is loaded when it is first needed.

const loadNetworkErrorDialog = () => import('./network_error_dialog');

/** Once the connection is lost, a browser can no longer load the code that tells of it. */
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

/** False when the customer has given up, or cannot be asked. Nothing when they were led elsewhere. */
export async function showReauthDialog(state: AuthenticationState): Promise<boolean | undefined> {
  try {
    const dialog = await import('./reauth_dialog');
    return await dialog.showReauthDialog(state);
  } catch (error) {
    reportError(error);
    return false;
  }
}
