import { useImperativeHandle, useRef, useState } from 'react';
import type { ReactElement, Ref } from 'react';
import { Platform } from 'react-native';
import { WebView as NativeWebView } from 'react-native-webview';
import type { WebViewNavigation } from 'react-native-webview';
import { webViewRestrictions } from './web_view_restrictions';
import { navigationScript } from './navigation_script';

export interface WebViewState {
  /** The URL of the visible page. `undefined` if a browser hides it from the app. */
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
   * Called before a page, or a frame in it, opens a URL. `from` is the URL of that page. Return false to stay on it.
   */
  mayLoad: (url: string, from: string | undefined, isEmbedded?: boolean) => boolean;
  /** True for the shop's own URLs, whose pages have more rights than others. */
  isOwn: (url: string) => boolean;
  /** Adds the signed-in customer's id to a page's URL. A recreated view needs this, since it has no cookies. */
  signedIn: (url: string) => string;
  onChange: (state: WebViewState) => void;
  /** Shown instead of a page that failed to load. */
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
  signedIn,
  onChange,
  failure,
  isInspectable,
  ref,
}: WebViewProps) {
  const view = useRef<NativeWebView<object>>(null);
  const [start, setStart] = useState(url);
  const [hasEnded, setHasEnded] = useState(false);
  const state = useRef({ url, isLoading: true, canGoBack: false, canGoForward: false });
  const report = (next: Partial<typeof state.current>) => {
    state.current = { ...state.current, ...next };
    onChange(state.current);
  };
  /**
   * iOS reports the new URL while the old page still runs. Treat an untrusted page as current until the next one has
   * loaded. `loading` can't show that: it is still false when a page is requested.
   */
  const reportPage = (
    { canGoBack, canGoForward, loading, url }: WebViewNavigation,
    isThere: boolean,
  ) => {
    const { url: previous } = state.current;
    const isPreviousShown = Platform.OS === 'ios' && !isThere && !isOwn(previous);
    const shown = isPreviousShown ? previous : url;
    report({ url: shown, isLoading: loading, canGoBack, canGoForward });
  };
  /**
   * Android reports a page only once it has loaded. Before that, a redirect or the page's first script can open another
   * URL. So treat an untrusted page as current from the moment it is requested.
   */
  const ask = (next: string, isEmbedded: boolean) => {
    const { url: previous } = state.current;
    const isLoaded = mayLoad(next, previous, isEmbedded);
    if (isLoaded && !isEmbedded && isOwn(previous) && !isOwn(next)) {
      state.current = { ...state.current, url: next };
    }
    return isLoaded;
  };
  const load = (next: string) => view.current?.injectJavaScript(navigationScript(next));
  useImperativeHandle(ref, () => ({
    load,
    goBack: () => view.current?.goBack(),
    goForward: () => view.current?.goForward(),
    reload: () => (hasEnded ? setHasEnded(false) : view.current?.reload()),
  }));
  /**
   * The system can kill the process of a view that is not visible. Such a view can't show anything again, so `reload`
   * mounts a new one.
   */
  const end = () => {
    setStart(signedIn(state.current.url));
    setHasEnded(true);
    report({ isLoading: false, canGoBack: false, canGoForward: false });
  };

  if (hasEnded) return failure;
  return (
    <NativeWebView<object>
      {...webViewRestrictions}
      ref={view}
      source={{ uri: start }}
      accessibilityLabel={label}
      webviewDebuggingEnabled={isInspectable}
      // Also calls `mayLoad` for links to apps. Otherwise, the library opens them itself, even links to this app.
      originWhitelist={['*']}
      // Android sends no `isTopFrame`: treat its requests as those of the whole page.
      onShouldStartLoadWithRequest={({ isTopFrame, url }) => ask(url, isTopFrame === false)}
      onOpenWindow={({ nativeEvent: { targetUrl } }) => {
        if (mayLoad(targetUrl, state.current.url)) load(targetUrl);
      }}
      onLoadStart={({ nativeEvent }) => reportPage(nativeEvent, false)}
      onLoad={({ nativeEvent }) => reportPage(nativeEvent, !nativeEvent.loading)}
      onLoadEnd={() => report({ isLoading: false })}
      onContentProcessDidTerminate={end}
      onRenderProcessGone={end}
      renderError={() => failure}
    />
  );
}
