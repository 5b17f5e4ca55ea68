import { useRef, useState } from 'react';
import { Platform } from 'react-native';
import { WebView as NativeWebView } from 'react-native-webview';
import type { WebViewProps } from 'react-native-webview';
import { keptFromPages } from './kept_from_pages';
import { leadTo } from './lead_to';

export interface PaymentViewProps {
  address: string;
  /** Go out with the first page only. */
  headers: Readonly<Record<string, string>>;
  /** Read out as the name of the view. */
  label: string;
  /** Asked for everything that the page, or a frame within it, leads to. False keeps it as it is. */
  mayLoad: (address: string, isEmbedded?: boolean) => boolean;
  /** A page is on the screen. */
  onShown: () => void;
  /** With the status of a first page that came to nothing. */
  onFailed: (status?: number) => void;
}

/** One of the payment provider's pages. The app learns nothing from it but where it leads. */
export function PaymentView({
  address,
  headers,
  label,
  mayLoad,
  onShown,
  onFailed,
}: PaymentViewProps) {
  const view = useRef<NativeWebView<object>>(null);
  // Another token, after the customer comes back from their bank's app, would load the page anew.
  const [source] = useState(() => ({ uri: address, headers: { ...headers } }));
  // Android would open a window that a page asks for wherever the device likes. iPhones ask as for any page.
  const onOpenWindow: WebViewProps['onOpenWindow'] = ({ nativeEvent: { targetUrl } }) => {
    if (mayLoad(targetUrl)) view.current?.injectJavaScript(leadTo(targetUrl));
  };
  return (
    <NativeWebView<object>
      {...keptFromPages}
      ref={view}
      source={source}
      accessibilityLabel={label}
      // Otherwise it would hand other apps' links to the device by itself, and forget some.
      originWhitelist={['*']}
      nestedScrollEnabled
      mediaPlaybackRequiresUserAction
      saveFormDataDisabled
      // Android asks for whole pages only, and doesn't say so.
      onShouldStartLoadWithRequest={({ isTopFrame, url }) => mayLoad(url, isTopFrame === false)}
      // Android does not ask before a page that is sent by POST.
      onLoadStart={({ nativeEvent: { url } }) => {
        if (!mayLoad(url)) view.current?.stopLoading();
      }}
      {...(Platform.OS === 'android' && { onOpenWindow })}
      onLoadEnd={onShown}
      onError={() => onFailed()}
      // Phones end the page's process when the bank's app needs the memory.
      onContentProcessDidTerminate={() => onFailed()}
      onRenderProcessGone={() => onFailed()}
      onHttpError={({ nativeEvent: { statusCode, url } }) => {
        if (url === address) onFailed(statusCode);
      }}
    />
  );
}
