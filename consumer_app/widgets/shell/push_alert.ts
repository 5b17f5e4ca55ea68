import { TavirPushMessage } from '../../model/tavir_push_message';
import type { PushData } from '../../platform/push_messages';
import { HeapService } from '../../services/heap_service';
import { NotificationService } from '../../services/notification_service';
import { strings } from '../../services/string_service';
import { showAlertDialog } from '../ui_library/messages/alert_dialog';

/**
 * Shows a push message in a dialog. If the app can open what the message is about, the dialog has a button for that.
 */
export function showNotificationAlert(data: PushData): void {
  const message = TavirPushMessage.fromData(data);
  if (!message) {
    console.log('Unreadable message received, possibly LivePerson');
    return;
  }
  const service = NotificationService.instance();
  const eventProperties = () => ({
    message: message.message,
    url: message.urlString,
    imageUrl: message.imageUrl,
  });
  HeapService.instance().track('display_push_alert', { properties: eventProperties });
  const view = {
    label: strings.shared.view,
    eventName: 'tap_view_push_notification',
    eventProperties,
    onPressed: () => void service.handlePushNotification(message),
  };
  const dismiss = {
    label: strings.shared.dismiss,
    eventName: 'dismiss_push_notification',
    eventProperties,
  };
  void showAlertDialog({
    content: message.message,
    buttons: service.hasAction(message.alertTypeNum) ? [view, dismiss] : [dismiss],
  });
}
