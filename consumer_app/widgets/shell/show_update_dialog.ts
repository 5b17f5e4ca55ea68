import type { VersionValidation } from '../../model/version_validation';
import { deploymentSettings } from '../../deployment_settings';
import { storePage } from '../../platform/store_page';
import { HeapService } from '../../services/heap_service';
import { strings } from '../../services/string_service';
import { showAlertDialog } from '../ui_library/messages/alert_dialog';

const openStorePage = () => {
  storePage
    .open(deploymentSettings.appStoreId)
    .catch((error: unknown) => console.log('The store page did not open', error));
};

/** Asks the customer to update the app. If the back end no longer supports this version, the dialog can't be closed. */
export function showUpdateDialog(validation: VersionValidation): void {
  const { currentVersion, minimumVersion, updateMessage, warnOnly } = validation;
  HeapService.instance().track('show_version_warning', {
    properties: () => ({
      warn_only: String(warnOnly),
      current_version: currentVersion,
      minimum_version: minimumVersion,
      update_message: updateMessage,
    }),
  });
  const { continue: continueLabel, pleaseUpdate, update } = strings.shell;
  void showAlertDialog({
    title: pleaseUpdate,
    content: updateMessage,
    buttons: [
      ...(warnOnly ? [{ label: continueLabel, eventName: 'dismiss_update_warning' }] : []),
      {
        label: update,
        eventName: 'open_app_store_page',
        staysOpen: true,
        onPressed: openStorePage,
      },
    ],
    dismissible: false,
    onBack: (close) => warnOnly && close(),
  });
}
