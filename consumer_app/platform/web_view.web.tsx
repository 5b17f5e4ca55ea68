import { useImperativeHandle, useRef } from 'react';
import { blurField } from './system_back.web';
import type { WebViewProps } from './web_view';

/**
 * What pages may do. They can't navigate the browser's tab, and so can't replace the app. Also applies to pages on the
 * app's own host, since their links can lead to other hosts.
 */
const sandbox =
  'allow-same-origin allow-scripts allow-forms allow-modals allow-downloads allow-popups allow-popups-to-escape-sandbox';

/** Returns the frame's window if its page is on the app's own host. Browsers hide all other pages. */
function ownWindowOf(frame: HTMLIFrameElement | null): Window | undefined {
  const page = frame?.contentWindow;
  try {
    return page?.navigation ? page : undefined;
  } catch {
    return undefined;
  }
}

/**
 * True if the app could use the frame's `navigation`. Browsers hide it for pages of other hosts, so `result` is
 * `undefined` there. Ignores rejected promises, since the `navigateerror` event reports the same errors.
 */
function hasNavigated(result: NavigationResult | undefined): boolean {
  result?.committed?.catch(() => {});
  result?.finished?.catch(() => {});
  return result !== undefined;
}

/**
 * Shows web pages in a frame. `goBack` uses the frame's own `navigation`, since `history.back()` could also leave the
 * app's page. Browsers hide `navigation` for pages of other hosts. From such a page, `goBack` opens the last page whose
 * URL the app knows.
 */
export function WebView({ url, label, mayLoad, onChange, ref }: WebViewProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const lastKnownPage = useRef({ url, isShown: false });
  /** The URL that the app has requested. `undefined` once the frame has loaded it. */
  const requestedUrl = useRef<string | undefined>(url);
  /** The last URL that a page on the app's own host has opened. Until then, the URL of the first page. */
  const lastLinkUrl = useRef(url);

  const report = (isLoading: boolean) => {
    const page = ownWindowOf(frame.current);
    const { url: knownUrl, isShown } = lastKnownPage.current;
    onChange({
      url: page?.location.href ?? (isShown ? knownUrl : undefined),
      isLoading,
      canGoBack: page ? page.navigation.canGoBack : !isShown,
      canGoForward: page?.navigation.canGoForward ?? false,
    });
  };

  const replace = (next: string) => {
    frame.current?.contentWindow?.location.replace(next);
    report(true);
  };
  const load = (next: string) => {
    requestedUrl.current = next;
    const page = ownWindowOf(frame.current);
    if (page) page.location.assign(next);
    else replace(next);
  };

  useImperativeHandle(ref, () => {
    const ownHistory = () => ownWindowOf(frame.current)?.navigation;
    const loadKnownPage = () => load(lastKnownPage.current.url);
    return {
      load,
      goBack() {
        if (!hasNavigated(ownHistory()?.back())) loadKnownPage();
      },
      goForward() {
        hasNavigated(ownHistory()?.forward());
      },
      reload() {
        if (hasNavigated(ownHistory()?.reload())) return;
        if (lastKnownPage.current.isShown) loadKnownPage();
        // The visible page has failed or is on another host, so the app doesn't know its URL. Reopen the last link that
        // the app knows. Don't use `load`: afterwards, `goBack` would open the same link again.
        else replace(lastLinkUrl.current);
      },
    };
  });

  const onNavigate = (page: Window, event: NavigateEvent) => {
    const { destination, hashChange, navigationType } = event;
    if (hashChange || destination.sameDocument) return;
    const isLink = navigationType === 'push' || navigationType === 'replace';
    if (isLink && !mayLoad(destination.url, page.location.href)) event.preventDefault();
    else {
      lastLinkUrl.current = destination.url;
      report(true);
    }
  };

  const onLoad = () => {
    const page = ownWindowOf(frame.current);
    const loadedUrl = page?.location.href ?? requestedUrl.current;
    requestedUrl.current = undefined;
    lastKnownPage.current = loadedUrl
      ? { url: loadedUrl, isShown: true }
      : { ...lastKnownPage.current, isShown: false };
    page?.navigation.addEventListener('navigate', (event) => onNavigate(page, event));
    page?.navigation.addEventListener('navigateerror', () => report(false));
    page?.navigation.addEventListener('currententrychange', () => report(false));
    page?.addEventListener('keydown', ({ key }) => {
      if (key === 'Escape' && !blurField(page.document))
        window.dispatchEvent(new KeyboardEvent('keydown', { key }));
    });
    report(false);
  };

  return (
    <iframe
      ref={frame}
      src={url}
      title={label}
      sandbox={sandbox}
      onLoad={onLoad}
      style={{ flex: 1, width: '100%', height: '100%', border: 0 }}
    />
  );
}
