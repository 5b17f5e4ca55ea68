import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { BlocEvent } from '../../blocs/bloc_event_state_base';
import { PaymentView } from '../../platform/payment_view';
import { AuthService } from '../../services/auth_service';
import { HttpService } from '../../services/http_service';
import { canOpenInWebView } from '../../services/links/can_open_in_web_view';
import { ErrorText } from '../ui_library/messages/error_text';
import { FetchingIndicator } from '../ui_library/progress/fetching_indicator';

class PaymentEventReload extends BlocEvent {
  protected readonly _kind = 'reload';
}

/**
 * Shows a page of the payment provider until that page opens a URL for which `isEnd` returns true. Links to a bank's
 * app open that app.
 */
export function PaymentFrame({
  url,
  label,
  isEnd,
  onEnd,
}: {
  url: string;
  label: string;
  isEnd: (url: string) => boolean;
  /**
   * Called with the URL for which `isEnd` has returned true. Return true to ignore all further URLs, because the
   * process is over.
   */
  onEnd: (url: string) => boolean;
}) {
  const [attempt, setAttempt] = useState(0);
  const [hasFailed, setHasFailed] = useState(false);
  const [isLoading, setIsLoading] = useState(true);
  const hasEnded = useRef(false);

  const mayLoad = (nextUrl: string, isEmbedded?: boolean) => {
    if (!AuthService.instance().isLiveBuild) {
      console.log(`navigation request for ${nextUrl.replace(/[?#].*$/s, '')}`);
    }
    if (hasEnded.current) return false;
    if (isEnd(nextUrl)) {
      hasEnded.current = onEnd(nextUrl);
      return false;
    }
    return canOpenInWebView(nextUrl, isEmbedded);
  };
  const retry = () => {
    setHasFailed(false);
    setIsLoading(true);
    setAttempt((latest) => latest + 1);
  };
  const handleFailure = (status?: number) => {
    if (hasEnded.current) return;
    setHasFailed(true);
    if (status !== 401) return;
    void HttpService.instance()
      .renewSession({ event: new PaymentEventReload() })
      .then((isRenewed) => isRenewed && retry());
  };

  return (
    <View style={styles.frame}>
      {hasFailed ? (
        <ErrorText onTap={retry} />
      ) : (
        <PaymentView
          key={attempt}
          url={url}
          headers={HttpService.instance().appendHeaders()}
          label={label}
          mayLoad={mayLoad}
          onLoadEnd={() => setIsLoading(false)}
          onFailed={handleFailure}
        />
      )}
      {isLoading && !hasFailed && (
        <View style={styles.waiting}>
          <FetchingIndicator />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { height: 600 },
  waiting: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
});
