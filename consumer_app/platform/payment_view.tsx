import { useRef, useState } from 'react';
import { Platform } from 'react-native';
import { WebView as NativeWebView } from 'react-native-webview';
import type { WebViewProps } from 'react-native-webview';
import { webViewRestrictions } from './web_view_restrictions';
import { navigationScript } from './navigation_script';

export interface PaymentViewProps {
  url: string;
  /** The HTTP headers of the request for `url`. They contain the customer's token. */
  headers: Readonly<Record<string, string>>;
  /** The name of the view for screen readers. */
  label: string;
  /**
   * Called when the page opens a URL. On iOS, also called for frames in the page (`isEmbedded`). Return false to
   * prevent that.
   */
  mayLoad: (url: string, isEmbedded?: boolean) => boolean;
  /** Called when a page has loaded. On phones, also called if it has failed to load. */
  onLoadEnd: () => void;
  /** Called if a page can't be shown. `status` is set if the server responded to `url` with an error. */
  onFailed: (status?: number) => void;
}

/** Shows the payment provider's pages. The app only sees which URLs they open. */
export function PaymentView({
  url,
  headers,
  label,
  mayLoad,
  onLoadEnd,
  onFailed,
}: PaymentViewProps) {
  const view = useRef<NativeWebView<object>>(null);
  // Ignore later changes of `url` and `headers`. The access token can be renewed while the page is open, and new
  // headers would reload the page.
  const [source] = useState(() => ({ uri: url, headers: { ...headers } }));
  // Opens the URL of a new window in this view. On Android, it would otherwise not open at all. On iOS, the library
  // does this itself.
  const onOpenWindow: WebViewProps['onOpenWindow'] = ({ nativeEvent: { targetUrl } }) => {
    if (mayLoad(targetUrl)) view.current?.injectJavaScript(navigationScript(targetUrl));
  };
  return (
    <NativeWebView<object>
      {...webViewRestrictions}
      ref={view}
      source={source}
      accessibilityLabel={label}
      // Call `mayLoad` for links to other apps, too. Otherwise, the library would open these links itself, which fails
      // for apps that are not listed in the native projects.
      originWhitelist={['*']}
      nestedScrollEnabled
      mediaPlaybackRequiresUserAction
      saveFormDataDisabled
      // Android sends no `isTopFrame`. Treat all its requests as requests of the page itself, not of a frame.
      onShouldStartLoadWithRequest={({ isTopFrame, url }) => mayLoad(url, isTopFrame === false)}
      // On Android, `onShouldStartLoadWithRequest` isn't called for pages requested by POST. Check them when they start
      // to load.
      onLoadStart={({ nativeEvent: { url } }) => {
        if (!mayLoad(url)) view.current?.stopLoading();
      }}
      {...(Platform.OS === 'android' && { onOpenWindow })}
      onLoadEnd={onLoadEnd}
      onError={() => onFailed()}
      // The system can kill the page's process while the customer is in their bank's app. The view then stays blank.
      onContentProcessDidTerminate={() => onFailed()}
      onRenderProcessGone={() => onFailed()}
      onHttpError={({ nativeEvent: { statusCode, url: failedUrl } }) => {
        if (failedUrl === url) onFailed(statusCode);
      }}
    />
  );
}
