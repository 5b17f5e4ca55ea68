import { strings } from '../../services/string_service';
import { labelScanTexts } from '../../strings/uk/label_scan_texts';
import { showAlertDialog } from '../ui_library/messages/alert_dialog';

/** Shows an error if the photo of a label could not be read, and so was never sent. */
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
