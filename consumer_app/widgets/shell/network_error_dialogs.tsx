import { View } from 'react-native';
import { FailedRequests } from '../../blocs/pieces/failed_requests';
import type { AuthenticationState } from '../../blocs/states/bloc_auth_state';
import { redactText } from '../../services/http/redaction';
import { HeapService } from '../../services/heap_service';
import { strings } from '../../services/string_service';
import { useBlocState } from '../../shared/bloc_hooks';
import { StateStream } from '../../shared/state_stream';
import { useTheme } from '../../shared/theme_context';
import { AlertDialog, DialogButton } from '../ui_library/messages/alert_dialog';
import { showDialog } from '../ui_library/messages/dialog';
import { AppText } from '../ui_library/text/app_text';

const { shared, shell } = strings;

/**
 * The lowest response code for which the dialog offers no "Retry". Responses with this code or a higher one contain the
 * server's own message, and a retry would only return the same message.
 */
const firstNonRetryableCode = 900;

const textOf = ({ networkError, serverMessage }: AuthenticationState) =>
  networkError ?? serverMessage ?? '';

/** Collects the requests that "Retry" resends, including those that fail while the dialog is open. */
class Retries {
  readonly state = new StateStream<FailedRequests>();
  private readonly requests = new FailedRequests();

  add({ bloc, event, responseCode }: AuthenticationState): void {
    if (responseCode < firstNonRetryableCode) this.requests.add({ bloc, event });
    this.state.publish(this.requests);
  }
}

/** Shows errors of failed requests, in a single dialog for all that have the same text. */
export class NetworkErrorDialogs {
  private readonly open = new Map<string, Retries>();

  show(failure: AuthenticationState): void {
    const text = textOf(failure);
    const retries = this.open.get(text) ?? new Retries();
    retries.add(failure);
    if (this.open.has(text)) return;
    this.open.set(text, retries);

    const title = failure.responseCode === 500 ? shared.couldNotConnect : shared.whoops;
    HeapService.instance().track('show_error_popup', {
      properties: () => ({ title, text: redactText(text) }),
    });
    void showDialog((close) => <NetworkErrorDialog {...{ close, failure, retries, title }} />, {
      dismissible: false,
      label: title,
    }).then(() => this.open.delete(text));
  }
}

function NetworkErrorDialog({
  close,
  failure,
  retries,
  title,
}: {
  close: () => void;
  failure: AuthenticationState;
  retries: Retries;
  title: string;
}) {
  const { state: requests } = useBlocState(retries);
  const canRetry = requests !== undefined && !requests.isEmpty;
  const retry = () => {
    close();
    requests?.send();
  };
  return (
    <AlertDialog
      title={title}
      content={<ErrorContent failure={failure} />}
      actions={
        <>
          {canRetry && (
            <DialogButton
              label={shared.retry}
              eventName="retry_network_request"
              onPressed={retry}
            />
          )}
          <DialogButton
            label={canRetry ? shared.cancel : shell.done}
            eventName="dismiss_network_error_popup"
            onPressed={close}
          />
        </>
      }
    />
  );
}

function ErrorContent({ failure }: { failure: AuthenticationState }) {
  const { content } = useTheme().dialog;
  const text = textOf(failure);
  return (
    <View style={{ gap: 16 }}>
      {failure.networkError !== undefined && (
        <AppText style={content}>{shared.networkError}</AppText>
      )}
      {text !== '' && <AppText style={content}>{text}</AppText>}
    </View>
  );
}
