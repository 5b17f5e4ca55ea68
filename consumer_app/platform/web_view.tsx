import { useImperativeHandle, useRef, useState } from 'react';
import type { ReactElement, Ref } from 'react';
import { Platform } from 'react-native';
import { WebView as NativeWebView } from 'react-native-webview';
import type { WebViewNavigation } from 'react-native-webview';
import { webViewRestrictions } from './web_view_restrictions';
import { navigationScript } from './navigation_script';

export interface WebViewState {
  /** The URL of the visible page. `undefined` if unknown: browsers hide the URLs of other hosts' pages from the app. */
  readonly url?: string | undefined;
  readonly isLoading: boolean;
  readonly canGoBack: boolean;
  readonly canGoForward: boolean;
}

export interface WebViewControls {
  load(url: string): void;
  goBack(): void;
  goForward(): void;
  reload(): void;
}

export interface WebViewProps {
  /** The URL of the first page. */
  url: string;
  /** The name of the view for screen readers. */
  label: string;
  /**
   * Called before a page opens `url`, if the platform reports it. `from` is that page's own URL. `isEmbedded` is true
   * if `url` opens in a frame of the page. Return false to block `url`.
   */
  mayLoad: (url: string, from: string | undefined, isEmbedded?: boolean) => boolean;
  /** True for URLs of the shop's own pages. All other pages are untrusted. */
  isOwn: (url: string) => boolean;
  /**
   * Adds the customer's id to a URL, so that the website recognises them. Needed after the system has killed a page's
   * process: on iOS, the new view starts without cookies.
   */
  addCustomerId: (url: string) => string;
  onChange: (state: WebViewState) => void;
  /** The view that replaces a page that can't be shown. */
  failure: ReactElement;
  isInspectable: boolean;
  ref: Ref<WebViewControls>;
}

/** Shows web pages, with a history of their own. */
export function WebView({
  url,
  label,
  mayLoad,
  isOwn,
  addCustomerId,
  onChange,
  failure,
  isInspectable,
  ref,
}: WebViewProps) {
  const view = useRef<NativeWebView<object>>(null);
  const [startUrl, setStartUrl] = useState(url);
  const [isKilled, setIsKilled] = useState(false);
  const state = useRef({ url, isLoading: true, canGoBack: false, canGoForward: false });
  const report = (next: Partial<typeof state.current>) => {
    state.current = { ...state.current, ...next };
    onChange(state.current);
  };
  /**
   * Reports the URL of the visible page. On iOS, `url` is that of the next page while the previous page still runs. An
   * untrusted page therefore counts as visible until `hasLoaded` is true. Don't check `loading` instead: it is still
   * false when the next page is requested.
   */
  const reportPage = (
    { canGoBack, canGoForward, loading, url }: WebViewNavigation,
    hasLoaded: boolean,
  ) => {
    const { url: previousUrl } = state.current;
    const isPreviousShown = Platform.OS === 'ios' && !hasLoaded && !isOwn(previousUrl);
    const visibleUrl = isPreviousShown ? previousUrl : url;
    report({ url: visibleUrl, isLoading: loading, canGoBack, canGoForward });
  };
  /**
   * Returns true if the web view may load the URL. An untrusted page counts as visible even before it replaces a page
   * of the shop. Its first script could open another URL before Android reports the page.
   */
  const decideLoad = (next: string, isEmbedded: boolean) => {
    const { url: previousUrl } = state.current;
    const isAllowed = mayLoad(next, previousUrl, isEmbedded);
    if (isAllowed && !isEmbedded && isOwn(previousUrl) && !isOwn(next)) {
      state.current = { ...state.current, url: next };
    }
    return isAllowed;
  };
  const load = (next: string) => view.current?.injectJavaScript(navigationScript(next));
  useImperativeHandle(ref, () => ({
    load,
    goBack: () => view.current?.goBack(),
    goForward: () => view.current?.goForward(),
    reload: () => (isKilled ? setIsKilled(false) : view.current?.reload()),
  }));
  /**
   * Called when the system has killed the page's process, which can happen while the view is not visible. The view then
   * stays blank, so this shows `failure`, and `reload` mounts a new view.
   */
  const onKilled = () => {
    setStartUrl(addCustomerId(state.current.url));
    setIsKilled(true);
    report({ isLoading: false, canGoBack: false, canGoForward: false });
  };

  if (isKilled) return failure;
  return (
    <NativeWebView<object>
      {...webViewRestrictions}
      ref={view}
      source={{ uri: startUrl }}
      accessibilityLabel={label}
      webviewDebuggingEnabled={isInspectable}
      // Calls `mayLoad` for links to apps, too. Otherwise, the library would open these links without a check, even
      // those to this app.
      originWhitelist={['*']}
      // Android sends no `isTopFrame`. Treat all its requests as requests of the page itself, not of a frame.
      onShouldStartLoadWithRequest={({ isTopFrame, url }) => decideLoad(url, isTopFrame === false)}
      onOpenWindow={({ nativeEvent: { targetUrl } }) => {
        if (mayLoad(targetUrl, state.current.url)) load(targetUrl);
      }}
      onLoadStart={({ nativeEvent }) => reportPage(nativeEvent, false)}
      onLoad={({ nativeEvent }) => reportPage(nativeEvent, !nativeEvent.loading)}
      onLoadEnd={() => report({ isLoading: false })}
      onContentProcessDidTerminate={onKilled}
      onRenderProcessGone={onKilled}
      renderError={() => failure}
    />
  );
}
