import { useImperativeHandle, useRef, useState } from 'react';
import type { ReactElement, Ref } from 'react';
import { Platform } from 'react-native';
import { WebView as NativeWebView } from 'react-native-webview';
import type { WebViewNavigation } from 'react-native-webview';
import { keptFromPages } from './kept_from_pages';
import { leadTo } from './lead_to';

export interface WebViewState {
  /** The page that is shown, unless it keeps that to itself. */
  readonly address?: string | undefined;
  readonly isLoading: boolean;
  readonly canGoBack: boolean;
  readonly canGoForward: boolean;
}

export interface WebViewControls {
  load(address: string): void;
  goBack(): void;
  goForward(): void;
  reload(): void;
}

export interface WebViewProps {
  /** The first page. */
  address: string;
  /** Read out as the name of the view. */
  label: string;
  /**
   * Asked for everything that a page, or a frame within it, leads to, with the page that holds it. False
   * keeps that page.
   */
  mayLoad: (address: string, from: string | undefined, isEmbedded?: boolean) => boolean;
  /** Whether an address is the retailer's, whose pages may do more than others. */
  isOwn: (address: string) => boolean;
  /** The same page, told who is signed in: a view that begins anew has no cookies of the last one. */
  signedIn: (address: string) => string;
  onChange: (state: WebViewState) => void;
  /** In the place of a page that could not be loaded. */
  failure: ReactElement;
  isInspectable: boolean;
  ref: Ref<WebViewControls>;
}

/** A view on the web, with its own history. */
export function WebView({
  address,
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
  const [start, setStart] = useState(address);
  const [hasEnded, setHasEnded] = useState(false);
  const state = useRef({ address, isLoading: true, canGoBack: false, canGoForward: false });
  const report = (next: Partial<typeof state.current>) => {
    state.current = { ...state.current, ...next };
    onChange(state.current);
  };
  /**
   * iPhones name a page as soon as it is asked for, while the former one still runs and leads elsewhere. So the page of
   * a stranger counts until the next one is there. "loading" does not tell: it is still false when a page is asked for.
   */
  const reportPage = (
    { canGoBack, canGoForward, loading, url }: WebViewNavigation,
    isThere: boolean,
  ) => {
    const { address: former } = state.current;
    const isFormerThere = Platform.OS === 'ios' && !isThere && !isOwn(former);
    const shown = isFormerThere ? former : url;
    report({ address: shown, isLoading: loading, canGoBack, canGoForward });
  };
  /**
   * Android names a page only once it is there. Its first lines, or a server on the way to it, can lead elsewhere before.
   * So the page of a stranger counts from the moment that it is asked for.
   */
  const ask = (next: string, isEmbedded: boolean) => {
    const { address: former } = state.current;
    const isLoaded = mayLoad(next, former, isEmbedded);
    if (isLoaded && !isEmbedded && isOwn(former) && !isOwn(next)) {
      state.current = { ...state.current, address: next };
    }
    return isLoaded;
  };
  const load = (next: string) => view.current?.injectJavaScript(leadTo(next));
  useImperativeHandle(ref, () => ({
    load,
    goBack: () => view.current?.goBack(),
    goForward: () => view.current?.goForward(),
    reload: () => (hasEnded ? setHasEnded(false) : view.current?.reload()),
  }));
  /** Phones end the process of a view that is not in sight. Nothing can be shown in it again. */
  const end = () => {
    setStart(signedIn(state.current.address));
    setHasEnded(true);
    report({ isLoading: false, canGoBack: false, canGoForward: false });
  };

  if (hasEnded) return failure;
  return (
    <NativeWebView<object>
      {...keptFromPages}
      ref={view}
      source={{ uri: start }}
      accessibilityLabel={label}
      webviewDebuggingEnabled={isInspectable}
      // Otherwise it would hand links for apps to the device by itself, those for this app, too.
      originWhitelist={['*']}
      // Android doesn't say whether a frame asks.
      onShouldStartLoadWithRequest={({ isTopFrame, url }) => ask(url, isTopFrame === false)}
      onOpenWindow={({ nativeEvent: { targetUrl } }) => {
        if (mayLoad(targetUrl, state.current.address)) load(targetUrl);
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
