import { useImperativeHandle, useRef } from 'react';
import type { ReactElement, Ref } from 'react';
import { WebView as NativeWebView } from 'react-native-webview';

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
  /** Asked for every link that is followed, with the page that holds it. False keeps that page. */
  mayLoad: (address: string, from: string | undefined) => boolean;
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
  onChange,
  failure,
  isInspectable,
  ref,
}: WebViewProps) {
  const view = useRef<NativeWebView<object>>(null);
  const state = useRef<WebViewState>({ isLoading: true, canGoBack: false, canGoForward: false });
  const report = (next: Partial<WebViewState>) => {
    state.current = { ...state.current, ...next };
    onChange(state.current);
  };
  const load = (next: string) =>
    view.current?.injectJavaScript(`location.assign(${JSON.stringify(next)}); true;`);
  useImperativeHandle(ref, () => ({
    load,
    goBack: () => view.current?.goBack(),
    goForward: () => view.current?.goForward(),
    reload: () => view.current?.reload(),
  }));

  return (
    <NativeWebView<object>
      ref={view}
      source={{ uri: address }}
      accessibilityLabel={label}
      webviewDebuggingEnabled={isInspectable}
      // What a page embeds goes its own way. Android asks for whole pages only, and doesn't say so.
      onShouldStartLoadWithRequest={({ isTopFrame, url }) =>
        isTopFrame === false || mayLoad(url, state.current.address)
      }
      onOpenWindow={({ nativeEvent: { targetUrl } }) => {
        if (mayLoad(targetUrl, state.current.address)) load(targetUrl);
      }}
      onNavigationStateChange={({ canGoBack, canGoForward, loading, url }) =>
        report({ address: url, isLoading: loading, canGoBack, canGoForward })
      }
      onLoadEnd={() => report({ isLoading: false })}
      renderError={() => failure}
    />
  );
}
