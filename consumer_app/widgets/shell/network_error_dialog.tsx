import { View } from 'react-native';
import type { AuthenticationState } from '../../blocs/states/bloc_auth_state';
import { HeapService } from '../../services/heap_service';
import { strings } from '../../services/string_service';
import { useTheme } from '../../shared/theme_context';
import { showAlertDialog } from '../ui_library/messages/alert_dialog';
import type { AlertButton } from '../ui_library/messages/alert_dialog';
import { AppText } from '../ui_library/text/app_text';

const { shared, shell } = strings;

/** Codes from here on carry the server's own message: trying again would bring the same one. */
const firstFinalCode = 900;

export function showNetworkErrorDialog(state: AuthenticationState): void {
  const { bloc, event, networkError, responseCode, serverMessage } = state;
  const title = responseCode === 500 ? shared.couldNotConnect : shared.whoops;
  const text = networkError ?? serverMessage ?? '';
  HeapService.instance().track('show_error_popup', { properties: () => ({ title, text }) });

  const isFinal = responseCode >= firstFinalCode;
  const buttons: AlertButton<undefined>[] = [];
  if (!isFinal && bloc && event) {
    buttons.push({
      label: shared.retry,
      eventName: 'retry_network_request',
      onPressed: () => bloc.emitEvent(event),
    });
  }
  buttons.push({
    label: isFinal || !bloc ? shell.done : shared.cancel,
    eventName: 'dismiss_network_error_popup',
  });
  void showAlertDialog({
    title,
    content: <ErrorContent text={text} isTechnical={networkError !== undefined} />,
    buttons,
    dismissible: false,
  });
}

function ErrorContent({ text, isTechnical }: { text: string; isTechnical: boolean }) {
  const { content } = useTheme().dialog;
  return (
    <View style={{ gap: 16 }}>
      {isTechnical && <AppText style={content}>{shared.networkError}</AppText>}
      {text !== '' && <AppText style={content}>{text}</AppText>}
    </View>
  );
}
