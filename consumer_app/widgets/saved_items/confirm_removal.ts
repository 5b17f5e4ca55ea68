import { strings } from '../../services/string_service';
import { alertRed } from '../../shared/app_colors';
import { showAlertDialog } from '../ui_library/messages/alert_dialog';

/** Asks the customer to confirm the removal of a saved address or card. Returns true if they do. */
export async function confirmRemoval(
  kind: 'address' | 'card',
  title: string,
  content: string,
): Promise<boolean> {
  const { cancel, remove } = strings.shared;
  const isConfirmed = await showAlertDialog<boolean>({
    title,
    content,
    buttons: [
      { label: cancel, eventName: `cancel_remove_${kind}_action`, result: false },
      {
        label: remove,
        eventName: `confirm_remove_${kind}_action`,
        result: true,
        color: alertRed,
      },
    ],
  });
  return isConfirmed ?? false;
}
