import { strings } from '../../services/string_service';
import { labelScanTexts } from '../../strings/uk/label_scan_texts';
import { showAlertDialog } from '../ui_library/messages/alert_dialog';

/** Shows an error. Call this if the app couldn't read or resize the photo of a label before the search. */
export function showScanFailure(message: string | undefined): void {
  const { networkError, ok } = strings.shared;
  void showAlertDialog({
    title: labelScanTexts.failure,
    content: message || networkError,
    dismissible: false,
    buttons: [
      {
        label: ok,
        color: 'black',
        eventName: 'dismiss_scan_popup',
        eventProperties: () => ({ message }),
      },
    ],
  });
}
