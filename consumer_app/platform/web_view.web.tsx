import { useImperativeHandle, useRef } from 'react';
import { hostOf } from '../shared/web_address';
import { leaveField } from './system_back.web';
import type { WebViewProps } from './web_view';

/** Everything but the way out: a foreign page must not put itself in the place of the app. */
const allowedToOthers =
  'allow-same-origin allow-scripts allow-forms allow-modals allow-downloads allow-popups allow-popups-to-escape-sandbox';

/** The frame's window while it shows a page of this host. The pages of others keep to themselves. */
function openWindowOf(frame: HTMLIFrameElement | null): Window | undefined {
  const page = frame?.contentWindow;
  try {
    return page?.navigation ? page : undefined;
  } catch {
    return undefined;
  }
}

/**
 * A frame. It shares the browser's history with the app, so it only ever takes steps of its own: where a
 * page does not say which those are, "back" leads to the last page that is known.
 */
export function WebView({ address, label, mayLoad, onChange, ref }: WebViewProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const known = useRef({ address, isShown: false });
  /** What the next load brings, when it was asked for here. */
  const expected = useRef<string | undefined>(address);
  /** The last link that was followed from a page of this host. */
  const followed = useRef(address);

  const report = (isLoading: boolean) => {
    const page = openWindowOf(frame.current);
    const { address: knownAddress, isShown } = known.current;
    onChange({
      address: page?.location.href ?? (isShown ? knownAddress : undefined),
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
    expected.current = next;
    const page = openWindowOf(frame.current);
    if (page) page.location.assign(next);
    else replace(next);
  };

  useImperativeHandle(ref, () => {
    const ownHistory = () => openWindowOf(frame.current)?.navigation;
    const loadKnownPage = () => load(known.current.address);
    return {
      load,
      goBack() {
        if (ownHistory()?.back() === undefined) loadKnownPage();
      },
      goForward() {
        ownHistory()?.forward();
      },
      reload() {
        if (ownHistory()?.reload() !== undefined) return;
        if (known.current.isShown) loadKnownPage();
        // It has failed, or belongs to others. The known page stays the way back.
        else replace(followed.current);
      },
    };
  });

  const follow = (page: Window, event: NavigateEvent) => {
    const { destination, hashChange, navigationType } = event;
    if (hashChange || destination.sameDocument) return;
    const isLink = navigationType === 'push' || navigationType === 'replace';
    if (isLink && !mayLoad(destination.url, page.location.href)) event.preventDefault();
    else {
      followed.current = destination.url;
      report(true);
    }
  };

  const onLoad = () => {
    const page = openWindowOf(frame.current);
    const shown = page?.location.href ?? expected.current;
    expected.current = undefined;
    known.current = shown
      ? { address: shown, isShown: true }
      : { ...known.current, isShown: false };
    page?.navigation.addEventListener('navigate', (event) => follow(page, event));
    page?.navigation.addEventListener('navigateerror', () => report(false));
    page?.navigation.addEventListener('currententrychange', () => report(false));
    page?.addEventListener('keydown', ({ key }) => {
      if (key === 'Escape' && !leaveField(page.document))
        window.dispatchEvent(new KeyboardEvent('keydown', { key }));
    });
    report(false);
  };

  return (
    <iframe
      ref={frame}
      src={address}
      title={label}
      sandbox={hostOf(address) === window.location.host ? undefined : allowedToOthers}
      onLoad={onLoad}
      style={{ flex: 1, width: '100%', height: '100%', border: 0 }}
    />
  );
}
