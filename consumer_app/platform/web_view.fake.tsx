import { useEffect, useImperativeHandle } from 'react';
import { View } from 'react-native';
import type { WebViewProps } from './web_view';

/** Lets tests check which web pages were shown, and follow links on the latest page. */
export const webView = {
  shown: [] as string[],
  follow: (_url: string): void => {},
};

const loadedState = { isLoading: false, canGoBack: false, canGoForward: false };

export function WebView({ url, label, mayLoad, onChange, ref }: WebViewProps) {
  const show = (next: string) => {
    webView.shown.push(next);
    onChange({ ...loadedState, url: next });
  };
  const follow = (next: string) => {
    if (mayLoad(next, webView.shown.at(-1))) show(next);
  };
  useImperativeHandle(ref, () => ({ load: follow, goBack() {}, goForward() {}, reload() {} }));
  useEffect(() => {
    webView.follow = follow;
  });
  useEffect(() => {
    webView.shown = [url];
    onChange({ ...loadedState, url });
  }, [url, onChange]);
  return <View aria-label={label} />;
}
